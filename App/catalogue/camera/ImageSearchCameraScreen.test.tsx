/*
 * Runs the image search camera screen against a mocked camera, cropper and photo library. The
 * first test follows the permissions and the flash button, the second goes from two presses of the
 * capture button to the search route. Both begin with open, which sets the library's answers
 * before the screen is rendered.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type * as React from 'react';
import { AppState, Platform } from 'react-native';
import { photoLibrary } from '../../core/platform/photoLibrary';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { settle } from '../late.testing';
import { ImageSearchCameraScreen } from './ImageSearchCameraScreen';

/**
 * Jest lifts the mock calls above this constant, so the factory below may read it only inside a
 * function that runs later. The "mock" prefix is what lets a factory refer to an outer variable.
 */
const mockCrop = jest.fn(() => ({
  renderAsync: async () => ({ saveAsync: async () => ({ uri: 'file:///square.jpg' }) }),
}));

jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: { manipulate: () => ({ crop: mockCrop }) },
  SaveFormat: {},
}));
jest.mock('expo-camera', () => {
  // A mock factory can't use the file's imports, so React is fetched inside it.
  const { Component } = jest.requireActual<typeof React>('react');
  const allow = async () => ({ granted: true });
  return {
    Camera: { getCameraPermissionsAsync: allow, requestCameraPermissionsAsync: allow },
    CameraView: class extends Component {
      /**
       * Wider than high, so that a crop to the shorter side can be told from no crop.
       */
      takePictureAsync = async () => ({ uri: 'file:///wide.jpg', width: 400, height: 300 });
      override render = () => null;
    },
  };
});
jest.mock('../../core/platform/photoLibrary');

/**
 * The camera permission is granted by the mock above, so the argument alone decides whether the
 * screen gets both.
 */
async function open(isLibraryAllowed: boolean) {
  const library = jest.mocked(photoLibrary);
  library.isAllowed.mockResolvedValue(isLibraryAllowed);
  library.askPermission.mockResolvedValue(isLibraryAllowed);
  library.findNewest.mockResolvedValue(undefined);
  const page = renderScreen(ImageSearchCameraScreen, { name: 'cameraKit' });
  await page.focus();
  await settle();
  return page;
}

test('the camera shows once both permissions are there, also from the settings', async () => {
  // The spy must be there before the screen opens, because the listener is added at its first
  // focus.
  const listen = jest.spyOn(AppState, 'addEventListener');
  await open(false);
  expect(screen.queryByText('Take a photo to search')).toBeNull();
  jest.mocked(photoLibrary.isAllowed).mockResolvedValue(true);
  // Plays the app's return to the foreground by calling the listener added last.
  await act(async () => listen.mock.calls.at(-1)?.[1]('active'));

  // Each label names the mode before its press. Four presses pass through all three modes and wrap
  // round, which leaves "on".
  for (const mode of ['auto', 'on', 'off', 'auto']) {
    fireEvent.press(screen.getByLabelText('Flash: ' + mode));
  }
  expect(screen.getByLabelText('Flash: on')).toBeTruthy();
});

test('Android crops a wide photo to its shorter side; two shots open one search', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const { getRoutes } = await open(true);
  fireEvent.press(screen.getByLabelText('Take a photo'));
  fireEvent.press(screen.getByLabelText('Take a photo'));
  await settle();
  expect(photoLibrary.save).toHaveBeenCalledWith('file:///wide.jpg');
  // The shorter side of 400 by 300 is 300, and the crop starts at the top left corner.
  expect(mockCrop).toHaveBeenCalledWith({ originX: 0, originY: 0, width: 300, height: 300 });
  // Arrays must match in length here, so a second search route would fail the test.
  expect(getRoutes().slice(2)).toMatchObject([{ image: 'file:///square.jpg' }]);
});
