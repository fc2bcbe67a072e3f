import './trees'
