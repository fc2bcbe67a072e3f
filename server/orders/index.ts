import './bidTasks'
