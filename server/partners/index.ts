import './myStores'
