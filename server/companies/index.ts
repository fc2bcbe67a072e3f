import './companyData'
import './recordData'
import './records'
