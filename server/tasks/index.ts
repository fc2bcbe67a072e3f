import './activities'
import './promoter'
