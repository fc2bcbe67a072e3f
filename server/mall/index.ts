import './site'
