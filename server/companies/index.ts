import './companyData'
