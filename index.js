import './App/shell/main';
