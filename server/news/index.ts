import './articles'
