import { AppRegistry, Platform } from 'react-native';
import { registerRouteMapper } from '../../core/utils/links';
import { AppBootstrap } from './AppBootstrap';
import { Root } from './Root';
import { mapUrlToScreenProps } from '../routes/mapUrlToScreenProps';

registerRouteMapper(mapUrlToScreenProps);
AppBootstrap.onIndexLoaded();

// The native projects start "main"; the system knows the app by its own name.
const APP_NAME = 'CorvaneMobileApp';
AppRegistry.registerComponent(APP_NAME, () => Root);
AppRegistry.registerComponent('main', () => Root);

if (Platform.OS === 'web') {
  AppRegistry.runApplication(APP_NAME, { rootTag: document.getElementById('root') });
}
