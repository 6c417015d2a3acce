// First, since it brings the loader for what import() splits off: screens and languages.
import 'expo';
import './App/shell/main';
