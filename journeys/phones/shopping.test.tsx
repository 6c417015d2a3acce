import { screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { press, see, seeLabel, seeText, startApp } from './startApp';

test('a shopper starts the app, browses the shop and follows a link', async () => {
  const { openLink, pressBack } = startApp();
  await seeText(/The New Season/i);

  await press(seeLabel('Shop'));
  await seeText('6,000 Items');

  openLink('vovedevara://sg/women');
  await seeText('WOMEN');
  await see(() => screen.queryAllByRole('tab', { name: 'Home', selected: true }));
  await seeText(/^[\d,]+ Items$/);

  if (Platform.OS === 'android') {
    expect(await pressBack()).toBe(true);
  } else {
    await press(seeLabel('Back'));
  }
  await seeText(/The New Season/i);
});
