import './stores'
