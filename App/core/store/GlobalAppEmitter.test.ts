/*
 * Checks the order and removal of GlobalAppEmitter's listeners, and which repeats
 * PendingActionQueue drops. Both are shared by the whole module, so each test takes out what it
 * put in.
 */
import { GlobalAppEmitter, GlobalAppEvent } from './GlobalAppEmitter';
import { PendingActionQueue } from './PendingActionQueue';

test('listeners run in order, and one that was removed meanwhile stays silent', () => {
  const heard: string[] = [];
  const listen = (name: string, also?: () => void) =>
    GlobalAppEmitter.addListener(GlobalAppEvent.PICKER_DOWN, () => {
      heard.push(name);
      also?.();
    });
  // Removes itself and second while emit is still looping over the array that holds both; third
  // must still be called.
  const first = listen('first', () => {
    first.remove();
    second.remove();
  });
  const second = listen('second');
  const third = listen('third');
  GlobalAppEmitter.emit(GlobalAppEvent.PICKER_DOWN);
  GlobalAppEmitter.emit(GlobalAppEvent.PICKER_DOWN);
  GlobalAppEmitter.emit(GlobalAppEvent.APP_RESTART);
  third.remove();
  expect(heard).toEqual(['first', 'third', 'third']);
});

test('an action waits once for each argument', () => {
  const action = () => () => undefined;
  const add = (actionType: string, args: unknown) =>
    PendingActionQueue.push({ actionType, action, args });
  add('ADDING', '7').push({ actionType: 'ADDING', action, args: '7' });
  add('REMOVING', '7');
  add('ADDING', { id: 7 });
  add('ADDING', { id: 7 });
  // Five pushes leave four entries: the repeated '7' is dropped, but the two { id: 7 } literals
  // are different objects and both stay.
  expect(PendingActionQueue.get().map(({ actionType }) => actionType)).toEqual([
    'ADDING',
    'REMOVING',
    'ADDING',
    'ADDING',
  ]);
  PendingActionQueue.clean();
  expect(PendingActionQueue.get()).toEqual([]);
});
