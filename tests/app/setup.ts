import { installApp } from './install'

export default installApp
