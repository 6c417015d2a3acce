import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreen } from '../screen/renderScreen.testing';
import { BrowseScreen } from './BrowseScreen';

const getTitle = () => screen.getByRole('heading').props.children;
const open = (uri: string) =>
  renderScreen(BrowseScreen, { name: 'browseScreen', uri, title: 'Help' });

test.each([
  ['http://localhost:4000/faq', 'HELP'],
  ['https://evil.example/localhost:4000/login', 'EVIL.EXAMPLE'],
  ['https://localhost:4000@evil.example/login', 'EVIL.EXAMPLE'],
  ['https://localhost.sign-in.to-your-account.evil.example/', '…O-YOUR-ACCOUNT.EVIL.EXAMPLE'],
])('the page %s is called %s', (address, title) => {
  open(address);
  expect(getTitle()).toBe(title);
});

test('the title follows where the pages lead', () => {
  open('http://localhost:4000/redirect');
  const lead = (url: string) =>
    fireEvent(screen.UNSAFE_getByType('WebView' as never), 'loadEnd', { nativeEvent: { url } });
  lead('https://evil.example/login');
  expect(getTitle()).toBe('EVIL.EXAMPLE');
  lead('http://localhost:4000/faq');
  expect(getTitle()).toBe('HELP');
});
