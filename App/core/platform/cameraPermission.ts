/*
 * Reads or requests the camera permission and reduces either answer to its granted flag.
 */
import { Camera } from 'expo-camera';

export const cameraPermission = {
  isAllowed: async () => (await Camera.getCameraPermissionsAsync()).granted,
  askPermission: async () => (await Camera.requestCameraPermissionsAsync()).granted,
};
