import './codes'
import './promoters'
import './site'
