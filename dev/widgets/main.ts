/*
 * Mounts the widget gallery as its own app in the root element.
 */
import { AppRegistry } from 'react-native';
import { WidgetGallery } from './WidgetGallery';

AppRegistry.registerComponent('widgets', () => WidgetGallery);
AppRegistry.runApplication('widgets', { rootTag: document.getElementById('root') });
