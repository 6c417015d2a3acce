import { fireEvent, screen } from '@testing-library/react-native';
import settings from 'corvane-settings';
import { Platform } from 'react-native';
import { press, see, seeButton, seeLabel, seeText, startApp } from './startApp';

test('a shopper starts the app, follows links, signs in and buys', async () => {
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

  const answer = await fetch(new URL('/trial-members', settings.api.consumerApiUrl).href, {
    method: 'POST',
  });
  const member = (await answer.json()) as { email: string; password: string };
  openLink('vovedevara://sg/account/credits');
  fireEvent.changeText(await seeLabel('Email'), member.email);
  fireEvent.changeText(await seeLabel('Password'), member.password);
  await press(seeButton('SIGN IN'));
  await seeText('AVAILABLE CREDITS');

  openLink('vovedevara://sg/loafers-1200196');
  await press(see(() => screen.queryAllByRole('radio', { name: 'EU 41' })));
  await press(seeButton('ADD TO BAG'));
  await seeLabel('Increase quantity');
  await press(seeButton('ADD TO BAG'));
  await press(seeButton('VIEW SHOPPING BAG'));

  await press(seeButton(/^CHECKOUT/));
  await seeText('SHIPPING DETAILS');
  await press(seeButton('NEXT'));
  await press(see(() => screen.queryAllByRole('radio', { name: /1111/ })));
  await press(seeButton('NEXT'));
  await press(see(() => screen.queryAllByRole('checkbox', { name: /^I have read/ })));
  await press(seeButton('CONFIRM & PAY'));
  // The feedback box lies over the result.
  await see(() =>
    screen.queryAllByText('THANK YOU FOR YOUR ORDER', { includeHiddenElements: true }),
  );
});
