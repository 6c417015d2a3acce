// First, since it brings the loader for what import() splits off: screens and languages.
import 'expo';

// "?widgets" opens the page that shows the widgets, in development builds only.
if (__DEV__ && globalThis.location?.search?.startsWith('?widgets')) {
  import('./dev/widgets/main');
} else {
  require('./App/shell/start/main');
}
