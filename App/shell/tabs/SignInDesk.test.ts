import { get, post } from '../../core/api/request';
import { isAbandoned, Session } from '../../core/api/Session';
import { fakeServer, reply } from '../../core/testing/fakeServer';
import { NavigationDelegate } from '../stack/NavigationDelegate';
import { TabStack } from '../stack/TabStack';
import { SignInDesk } from './SignInDesk';

const settle = () => new Promise((resolve) => setTimeout(resolve));

/** A member on a page of theirs, whose session the server has ended. */
function open() {
  const stack = new TabStack(
    { name: 'profile' },
    {
      chooseTransition: () => 'fromRight',
      onWillFocus: () => desk.followFocus(),
      onDidFocus: () => undefined,
      isSelected: () => true,
    },
  );
  stack.setDraw((whenDrawn) => {
    stack.completeMove();
    whenDrawn();
  });
  const navigator = new NavigationDelegate(stack);
  const goOnWithoutSignIn = jest.fn(async () => undefined);
  const desk = new SignInDesk({ getNavigator: () => navigator, goOnWithoutSignIn });
  Session.setSignInDesk(desk);
  stack.push({ name: 'credit' });

  let isKnown = false;
  const requests = fakeServer({
    'GET sg/credits': () => (isKnown ? { Total: 7 } : reply(401)),
    'POST sg/negotiations': reply(401),
  });
  Session.identify(true);
  return {
    desk,
    navigator,
    requests,
    goOnWithoutSignIn,
    getNames: () => stack.getCurrentRoutes().map(({ name }) => name),
    getPage: () => desk.getOffer(stack.getCurrentRoutes()[1]),
    signIn() {
      isKnown = true;
      Session.begin();
      Session.identify(true);
    },
  };
}

afterEach(() => Session.setSignInDesk());

test('what was being loaded comes after the sign-in, which opens once for all', async () => {
  const { getNames, navigator, signIn, goOnWithoutSignIn, requests } = open();
  const loads = [get('credits'), get('credits')];
  await settle();
  const form = navigator.getCurrentRoutes().at(-1);
  loads.push(get('credits'));
  await settle();
  expect(getNames()).toEqual(['profile', 'credit', 'login']);
  expect(navigator.getCurrentRoutes().at(-1)).toBe(form);

  signIn();
  navigator.back();
  expect(await Promise.all(loads)).toMatchObject([{ Total: 7 }, { Total: 7 }, { Total: 7 }]);
  expect(goOnWithoutSignIn).not.toHaveBeenCalled();
  expect(requests).toHaveLength(6);
});

test('whoever goes on without is asked by no load of the page again, until they want to', async () => {
  const { getNames, getPage, navigator, goOnWithoutSignIn } = open();
  const refusal = { status: 401, isSignInOffered: true };
  const load = get('credits').catch((error: unknown) => error);
  await settle();
  navigator.back();
  expect(await load).toEqual(refusal);
  expect(goOnWithoutSignIn).toHaveBeenCalledTimes(1);
  expect(getPage().isDeclined()).toBe(true);
  await expect(get('credits')).rejects.toEqual(refusal);
  expect(getNames()).toEqual(['profile', 'credit']);

  getPage().renew();
  void get('credits').catch(isAbandoned);
  await settle();
  expect(getNames()).toEqual(['profile', 'credit', 'login']);
});

test('a change is refused at once, and not sent again by itself', async () => {
  const { getNames, navigator, requests, signIn } = open();
  await expect(post('negotiations', {})).rejects.toEqual({ status: 401, isSignInOffered: true });
  expect(getNames().at(-1)).toBe('login');
  signIn();
  navigator.back();
  await settle();
  expect(requests.filter(({ method }) => method === 'POST')).toHaveLength(1);
});

test('the page of a member who has become a guest is asked for as a guest', async () => {
  const { goOnWithoutSignIn, navigator, getPage } = open();
  goOnWithoutSignIn.mockImplementation(async () => {
    Session.begin();
    Session.identify(false);
  });
  const load = get('credits').catch((error: unknown) => error);
  await settle();
  navigator.back();
  expect(await load).toMatchObject({ isSignInOffered: true });
  expect(getPage().isDeclined()).toBe(true);
});
