import './assignedCompanies'
import './income'
import './staff'
import './stores'
