import './promoters'
import './site'
