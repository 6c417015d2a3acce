/*
 * Runs the sign-in desk against tab stacks and a fake server, to pin down when the form opens,
 * what becomes of the requests that were refused, and what a page remembers of it. The helper
 * open() builds two tabs, registers a desk with Session and puts a credit page in front. A test
 * then starts requests, lets them be refused, leaves the form with or without a sign-in, and
 * checks the route names and the outcomes. Session and LastPress are shared by the tests, so the
 * hooks take the desk away and forget presses.
 */
import { get, getPublic, post } from '../../core/api/request';
import { isAbandoned, Session } from '../../core/api/Session';
import { Deferred } from '../../core/common/Deferred';
import { LastPress } from '../../core/common/LastPress';
import { change } from '../../core/store/change';
import { fakeServer, reply } from '../../core/testing/fakeServer';
import type { RouteProps } from '../routes/RouteProps';
import { NavigationDelegate } from '../stack/NavigationDelegate';
import { TabStack } from '../stack/TabStack';
import { SignInDesk } from './SignInDesk';

/**
 * A timer fires after the promise callbacks that are queued, including those they queue in turn,
 * so one call sees a whole chain of them through.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

/**
 * What a request fails with once its 401 reaches the caller, instead of being held back until the
 * sign-in has ended.
 */
const REFUSAL = { status: 401, isSignInOffered: true };

/**
 * Assigned anew by each open(), so after two calls it removes the later desk only.
 */
let removeDesk: () => void;

/** A member on a page of theirs, whose session the server has ended. */
function open() {
  // Assigned after both tabs exist. The callbacks below read it when they are called, not when
  // they are made.
  let selected: NavigationDelegate;
  let isSliding = false;
  function createTab(root: RouteProps): NavigationDelegate {
    const stack: TabStack = new TabStack(root, {
      chooseTransition: () => 'fromRight',
      onWillFocus: () => {
        // This is the tab's own delegate, which shadows the outer constant of the same name. Focus
        // in a tab that isn't selected must not reach the desk.
        if (navigator === selected) {
          desk.followFocus();
        }
      },
      onDidFocus: () => undefined,
      isSelected: () => navigator === selected,
    });
    // Without a slide a move is complete as soon as it is drawn, so whatever waits for the stack
    // to settle needn't wait for a transition.
    stack.setDraw((whenDrawn) => {
      if (!isSliding) {
        stack.completeMove();
      }
      whenDrawn();
    });
    const navigator: NavigationDelegate = new NavigationDelegate(stack);
    return navigator;
  }
  const navigator = createTab({ name: 'profile' });
  const home = createTab({ name: 'home' });
  selected = navigator;
  // By default the server could be asked and the user is still the same member, so a refused load
  // is sent once more before it fails.
  const goOnWithoutSignIn = jest.fn(async () => true);
  const whenFocused = jest.fn(async () => undefined);
  const desk = new SignInDesk({ getNavigator: () => selected, goOnWithoutSignIn, whenFocused });
  removeDesk = Session.setSignInDesk(desk).remove;
  // The desk has to be there by now, since this move's focus calls followFocus().
  navigator.go({ name: 'credit' });

  let isKnown = false;
  const requests = fakeServer({
    'GET sg/credits': () => (isKnown ? { Total: 7 } : reply(401)),
    'GET sg/coupons': reply(502),
    'POST sg/negotiations': reply(401),
  });
  Session.identify(true);
  // The desk keeps its offers by route object, not by name, so getPage() needs this very object to
  // find the page's offer.
  const [, credit] = navigator.getCurrentRoutes();
  const getNames = (tab = navigator) => tab.getCurrentRoutes().map(({ name }) => name);
  return {
    navigator,
    home,
    requests,
    goOnWithoutSignIn,
    whenFocused,
    getNames,
    getPage: () => desk.getOffer(credit),
    selectTab(tab: NavigationDelegate) {
      // Selected before the focus, because onWillFocus passes on nothing from a tab that isn't.
      selected = tab;
      tab.navigator.focusTop();
    },
    /** Shows a move, and gives what ends its transition. */
    slide(move: () => void) {
      // The flag is up for this one move, which stays unfinished until the returned function is
      // called. Later moves complete at once again.
      isSliding = true;
      move();
      isSliding = false;
      return () => navigator.navigator.endTransition();
    },
    allow() {
      // The server now answers, but the session stays the same. For the desk that is no sign-in,
      // unlike signIn() below.
      isKnown = true;
    },
    signIn() {
      isKnown = true;
      // The desk takes the user for signed in when they are a member in another session than the
      // one it asked in, so both calls are needed.
      Session.begin();
      Session.identify(true);
    },
  };
}

beforeEach(LastPress.forget);
// Wrapped in a function, because removeDesk has no value yet when the hook is registered.
afterEach(() => removeDesk());

test('what was being loaded comes after the sign-in, which opens once for all', async () => {
  const { getNames, getPage, navigator, signIn, goOnWithoutSignIn, requests } = open();
  const loads = [get('credits'), get('credits')];
  await settle();
  const form = navigator.getCurrentRoutes().at(-1);
  loads.push(get('credits'));
  await settle();
  expect(getNames()).toEqual(['profile', 'credit', 'login']);
  // Compared by identity: a form that was closed and opened again would have the same name, but
  // lose what was typed into it.
  expect(navigator.getCurrentRoutes().at(-1)).toBe(form);

  signIn();
  navigator.back();
  expect(await Promise.all(loads)).toMatchObject([{ Total: 7 }, { Total: 7 }, { Total: 7 }]);
  expect(goOnWithoutSignIn).not.toHaveBeenCalled();
  // Three loads were refused and the same three sent again: 3 + 3 = 6. Equal loads aren't merged.
  expect(requests).toHaveLength(6);
  expect(getPage().refusedIn).toBeUndefined();
});

test('whoever steps back while the sign-in is under way has declined nothing', async () => {
  const { navigator, getPage, signIn, goOnWithoutSignIn } = open();
  // The user becomes a member only while the desk is asking the server, after the form has gone.
  // goOn() looks for that once the answer is in, and then leaves declinedIn unset.
  goOnWithoutSignIn.mockImplementation(async () => {
    signIn();
    return true;
  });
  const load = get('credits');
  await settle();
  navigator.back();
  expect(await load).toMatchObject({ Total: 7 });
  expect(getPage().declinedIn).toBeUndefined();
});

test('whoever goes on without is asked by no load of the page again, until they want to', async () => {
  const { getNames, getPage, navigator, goOnWithoutSignIn } = open();
  const load = get('credits').catch((error: unknown) => error);
  await settle();
  navigator.back();
  // It was sent a second time first: for a member goOn() gives true. The second 401 then finds
  // declinedIn equal to the session's count, and ask() gives false.
  expect(await load).toEqual(REFUSAL);
  expect(goOnWithoutSignIn).toHaveBeenCalledTimes(1);
  expect(getPage().refusedIn).toBe(Session.getCount());
  await expect(get('credits')).rejects.toEqual(REFUSAL);
  expect(getNames()).toEqual(['profile', 'credit']);

  // A press passes over declinedIn, which ask() heeds only for what a page loads by itself.
  LastPress.note();
  const pressed = get('credits').catch((error: unknown) => error);
  await settle();
  expect(getNames()).toEqual(['profile', 'credit', 'login']);
  navigator.back();
  expect(await pressed).toEqual(REFUSAL);
  LastPress.forget();
  await expect(get('credits')).rejects.toEqual(REFUSAL);
});

test('a load that was declined fails when its page has heard of its focus', async () => {
  const { navigator, whenFocused } = open();
  const focus = new Deferred<undefined>();
  // While this is pending, askForSignIn() holds back its false, and with it the load's failure.
  whenFocused.mockReturnValue(focus.promise);
  const onFailure = jest.fn();
  get('credits').catch(onFailure);
  await settle();
  navigator.back();
  await settle();
  expect(onFailure).not.toHaveBeenCalled();
  focus.resolve(undefined);
  await settle();
  expect(onFailure).toHaveBeenCalledWith(REFUSAL);
});

test("a guest's press is answered while the server is still asked who has left the sign-in", async () => {
  const { getNames, navigator, goOnWithoutSignIn } = open();
  Session.identify(false);
  const answer = new Deferred<boolean>();
  goOnWithoutSignIn.mockReturnValueOnce(answer.promise);
  LastPress.note();
  const first = get('credits').catch((error: unknown) => error);
  await settle();
  navigator.back();
  // For a guest settle() resolves pressEnd before it asks the server, so this fails although the
  // answer is still pending.
  expect(await first).toEqual(REFUSAL);
  // Refused while the desk is settling, this waits for the end and is sent again whatever that
  // brings. Its press isn't used up by the wait, so the next refusal opens the form.
  void get('credits').catch(isAbandoned);
  await settle();
  expect(getNames()).toEqual(['profile', 'credit']);
  answer.resolve(true);
  await settle();
  expect(getNames()).toEqual(['profile', 'credit', 'login']);
});

test('what is public and was pressed for goes on as a guest, and is asked for one time', async () => {
  const { navigator, getNames, allow, goOnWithoutSignIn } = open();
  Session.identify(false);
  goOnWithoutSignIn.mockImplementation(async () => {
    Session.begin();
    Session.identify(false);
    return true;
  });
  const load = async () => {
    LastPress.note();
    // Being public, it waits for end and not for pressEnd, which would fail it at once for a
    // guest.
    const outcome = getPublic('credits').catch((error: unknown) => error);
    await settle();
    expect(getNames()).toEqual(['profile', 'credit', 'login']);
    return outcome;
  };
  // Not awaited before the form is left: the async function takes on the outcome of the promise it
  // returns, which comes only after back().
  const refused = load();
  await settle();
  navigator.back();
  // The new guest session is reason to send it again. Its press was used up by the first refusal,
  // so the second one opens no form.
  expect(await refused).toEqual(REFUSAL);
  expect(getNames()).toEqual(['profile', 'credit']);

  const answered = load();
  await settle();
  allow();
  navigator.back();
  expect(await answered).toMatchObject({ Total: 7 });
});

test('nothing comes of what a member has pressed for who then turns out to have left', async () => {
  const { navigator, goOnWithoutSignIn } = open();
  goOnWithoutSignIn.mockImplementation(async () => {
    // The user still counts as a member when settling begins, so pressEnd isn't resolved early.
    // The session ends while the server is being asked.
    await settle();
    Session.end();
    return true;
  });
  LastPress.note();
  const pressed = get('credits').catch(isAbandoned);
  await settle();
  navigator.back();
  // The value is the answer of isAbandoned: true tells this end from a plain refusal, and from a
  // load that came through.
  expect(await pressed).toBe(true);
});

test('a member whom the server refused a single time is not locked out', async () => {
  const { navigator, allow } = open();
  const load = get('credits');
  await settle();
  allow();
  navigator.back();
  expect(await load).toMatchObject({ Total: 7 });
  // The page counts as declined by now, but that matters only to a load that is refused.
  expect(await get('credits')).toMatchObject({ Total: 7 });
});

test('a page invites to sign in only if that is why its latest load has failed', async () => {
  const { navigator, getPage } = open();
  const load = get('credits').catch((error: unknown) => error);
  await settle();
  navigator.back();
  await load;
  expect(getPage().refusedIn).toBe(Session.getCount());
  // A 502 is no refusal, so noteFailure() clears the mark that the 401 has left.
  await get('coupons').catch(isAbandoned);
  expect(getPage().refusedIn).toBeUndefined();
});

test('what a press for a change reads first does not go on after a sign-in', async () => {
  const { getNames, navigator, requests, signIn } = open();
  const sell = change(async () => {
    await get('credits');
    return post('negotiations', {});
  });
  LastPress.note();
  const selling = Promise.resolve(sell(jest.fn(), jest.fn())).catch((error: unknown) => error);
  await settle();
  // This fails while the form is still open: a read inside a change isn't held back as a page's
  // own load is.
  expect(await selling).toEqual(REFUSAL);
  expect(getNames().at(-1)).toBe('login');
  signIn();
  navigator.back();
  await settle();
  // One GET in all: the read wasn't repeated, and the POST after it was never sent.
  expect(requests.map(({ method }) => method)).toEqual(['GET']);
});

test('a list goes on after the sign-in, though a heart was being set when it was refused', async () => {
  const { navigator, signIn } = open();
  LastPress.note();
  const heart = change(() => post('negotiations', {}));
  void Promise.resolve(heart(jest.fn(), jest.fn())).catch(isAbandoned);
  // Started during the same press but outside the change's callback, so it is held back and sent
  // again like other loads.
  const nextPage = getPublic('credits');
  await settle();
  signIn();
  navigator.back();
  expect(await nextPage).toMatchObject({ Total: 7 });
});

test('without a connection nobody has become a guest: the next load asks again', async () => {
  const { getNames, navigator, goOnWithoutSignIn } = open();
  // With false goOn() doesn't set declinedIn, so the page's next load may open the form again.
  goOnWithoutSignIn.mockResolvedValue(false);
  const load = get('credits').catch((error: unknown) => error);
  await settle();
  navigator.back();
  expect(await load).toEqual(REFUSAL);
  void get('credits').catch(isAbandoned);
  await settle();
  expect(getNames()).toEqual(['profile', 'credit', 'login']);
});

test('a change is refused at once, and not sent again by itself', async () => {
  const { getNames, navigator, requests, signIn } = open();
  await expect(post('negotiations', {})).rejects.toEqual(REFUSAL);
  expect(getNames().at(-1)).toBe('login');
  signIn();
  navigator.back();
  await settle();
  expect(requests.filter(({ method }) => method === 'POST')).toHaveLength(1);
});

test('a change that is refused late leaves the forgotten password as it is being filled in', async () => {
  const { getNames, navigator } = open();
  navigator.go({ name: 'login' });
  navigator.go({ name: 'forgotPassword', method: 1 });
  // The form is found anywhere in the stack, not just on top, so open() adds no second one.
  await expect(post('negotiations', {})).rejects.toEqual(REFUSAL);
  expect(getNames()).toEqual(['profile', 'credit', 'login', 'forgotPassword']);
});

test('the page of a member who has become a guest is asked for as a guest', async () => {
  const { goOnWithoutSignIn, navigator, getPage, requests, getNames } = open();
  goOnWithoutSignIn.mockImplementation(async () => {
    Session.begin();
    Session.identify(false);
    return true;
  });
  const load = get('credits').catch((error: unknown) => error);
  await settle();
  navigator.back();
  expect(await load).toEqual(REFUSAL);
  // One as a member and one as a guest. The page is marked as declined after the session has
  // changed, so the guest's refusal opens no form.
  expect(requests).toHaveLength(2);
  expect(getPage().refusedIn).toBe(Session.getCount());
  expect(getNames()).toEqual(['profile', 'credit']);
});

test('a guest whose page needs no sign-in has been refused nothing', async () => {
  const { navigator, getPage } = open();
  await post('negotiations', {}).catch(isAbandoned);
  navigator.back();
  await settle();
  // A refused change opens the form but leaves no mark on the page, whose own loads haven't
  // failed.
  expect(getPage().refusedIn).toBeUndefined();
});

describe('a link that opens over the sign-in', () => {
  test('leads a member through the sign-in to its page', async () => {
    const { navigator, getNames, signIn, goOnWithoutSignIn } = open();
    const load = get('credits');
    await settle();
    // This removes the form but doesn't end the question: askedIn stays set, so the focus of the
    // next page opens the form over it.
    navigator.popToRoute(navigator.getCurrentRoutes()[0]);
    navigator.go({ name: 'orderListing' });
    expect(getNames()).toEqual(['profile', 'orderListing', 'login']);
    signIn();
    navigator.back();
    expect(await load).toMatchObject({ Total: 7 });
    expect(goOnWithoutSignIn).not.toHaveBeenCalled();
  });

  test('in another tab leaves no form behind', async () => {
    const { home, getNames, selectTab, goOnWithoutSignIn } = open();
    Session.identify(false);
    const load = get('credits').catch((error: unknown) => error);
    await settle();
    // For a guest this counts as leaving the form. followFocus() cuts it off the old tab and
    // settles; with the session unchanged, the load isn't sent again.
    selectTab(home);
    expect(await load).toEqual(REFUSAL);
    expect(goOnWithoutSignIn).toHaveBeenCalledTimes(1);
    expect([getNames(), getNames(home)]).toEqual([['profile', 'credit'], ['home']]);
  });
});

test('the sign-in opens in the tab that was chosen while it waited for a transition', async () => {
  const { home, navigator, getNames, selectTab, slide } = open();
  // Keeps the first tab in transition, so the desk's wait for it to settle lasts until
  // endTransition().
  const endTransition = slide(() => navigator.go({ name: 'orderListing' }));
  await post('negotiations', {}).catch(isAbandoned);
  selectTab(home);
  // The callback that waited on the first tab now finds another one selected and turns to that,
  // where one form is enough.
  endTransition();
  expect([getNames(), getNames(home)]).toEqual([
    ['profile', 'credit', 'orderListing'],
    ['home', 'login'],
  ]);
});

test('a frame that is made anew keeps its desk when the old one goes', async () => {
  const { getNames } = open();
  // Kept here, because the second open() overwrites removeDesk.
  const removeOld = removeDesk;
  const next = open();
  removeOld();
  await expect(post('negotiations', {})).rejects.toEqual(REFUSAL);
  expect([getNames(), next.getNames()]).toEqual([
    ['profile', 'credit'],
    ['profile', 'credit', 'login'],
  ]);
});
