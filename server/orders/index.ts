import './bidTasks'
import './invoices'
import './wallet'
