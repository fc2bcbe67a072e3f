import './accounts'
import './groups'
import './messageData'
import './service'
