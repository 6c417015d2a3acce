/*
 * Loads the menu three times through one store: a success, a failure, then a preview load. Each
 * step starts from the state that the one before it left, so their order matters.
 */
import { ApiClient } from '../api/ApiClient';
import { createTestStore } from '../testing/createTestStore';
import { fakeServer } from '../testing/fakeServer';
import { MainMenuActions } from './MainMenuActions';

const PATH = 'GET sg/cms?contentType=CVN_SITE_CHROME&platform=MBL';

// The preview setting lives in the shared ApiClient and would otherwise carry over to later tests.
afterEach(() => ApiClient.setCMSPreview(false));

test('a failed load keeps the menu of the last one', async () => {
  const store = createTestStore();
  const load = () => store.dispatch(MainMenuActions.ActionCreator.loadMainMenu());
  const chrome = { Menu: [{ Title: 'Bags', MobileLink: '/bags' }], FloatingIcon: [{ Image: 'i' }] };
  fakeServer({ [PATH]: chrome, [PATH + '&preview=true']: { HomeCircleMenu: [] } });
  await load();
  const { mainMenuList } = store.getState();
  expect(mainMenuList).toMatchObject({
    isFetching: false,
    menuList: [{ displayName: 'Bags', mobileLink: '/bags' }],
    data: { floatingIcon: [{ Image: 'i' }] },
  });

  fakeServer({});
  await expect(load()).rejects.toMatchObject({ status: 404 });
  // Spreads the state captured after the first load, so the list, the data and the cleared busy
  // flag must all match it.
  expect(store.getState().mainMenuList).toMatchObject({ ...mainMenuList, error: { status: 404 } });

  ApiClient.setCMSPreview(true);
  fakeServer({ [PATH + '&preview=true']: { HomeCircleMenu: [] } });
  await load();
  expect(store.getState().mainMenuList).toMatchObject({ menuList: [], data: { circleMenu: [] } });
});
