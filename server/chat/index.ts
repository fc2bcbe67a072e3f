import './accounts'
import './groups'
import './messageData'
