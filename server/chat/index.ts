import './groups'
import './messageData'
