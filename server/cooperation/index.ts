import './search'
import './trees'
