import { FlashList } from '@shopify/flash-list';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

const PRODUCTS = Array.from({ length: 5000 }, (_, index) => `Product ${index + 1}`);

/** As many entries as the app's list has, at the height of its cells, and nothing in them. */
registerRootComponent(() => (
  <FlashList
    data={PRODUCTS}
    numColumns={2}
    renderItem={({ item }) => <Text style={{ height: 330 }}>{item}</Text>}
  />
));
