/*
 * Checks that one result event reaches only the latest search's callback, and which arguments the
 * native module gets, defaults included.
 */
import { DeviceEventEmitter } from 'react-native';
import { VisenzeBridge } from './visualSearch';

const mockModule = {
  searchByUri: jest.fn(),
  searchByUrl: jest.fn(),
  addListener: jest.fn(),
  removeListeners: jest.fn(),
};

// Jest hoists this call above `mockModule`. The proxy looks a function up only when it is used, by
// which time the constant is set.
jest.mock('./nativeModule', () => ({
  nativeModule: () => new Proxy({}, { get: (_, name) => mockModule[name as 'searchByUri'] }),
}));

test('results go once to the latest search, and pages are asked for', () => {
  const first = jest.fn();
  const second = jest.fn();
  VisenzeBridge.searchByUrl('https://img.example/a.jpg', first);
  VisenzeBridge.searchByUri('file:///a.jpg', second, 'bag', 2, { country: 'sg' });
  DeviceEventEmitter.emit('VisenzeResultEvent', [[], ['bag']]);

  expect(first).not.toHaveBeenCalled();
  // One call with one argument, the whole result: the event isn't spread over several parameters.
  expect(second.mock.calls).toEqual([[[[], ['bag']]]]);
  expect(mockModule.searchByUrl).toHaveBeenCalledWith('https://img.example/a.jpg', 'all');
  expect(mockModule.searchByUri).toHaveBeenCalledWith('file:///a.jpg', 'bag', 2, { country: 'sg' });
});
