import { AppState } from 'react-native';
import { cameraPermission } from '../../../core/platform/cameraPermission';
import { photoLibrary } from '../../../core/platform/photoLibrary';

export type Permission = typeof cameraPermission;

/**
 * The two permissions that a screen needs before it shows the camera. They are looked up again
 * whenever the app comes back, since they may have been given in the system's settings.
 */
export class CameraAccess {
  /** In the order in which they are asked for. */
  private permissions: Permission[];
  private granted = new Set<Permission>();
  private appState?: { remove: () => void };

  /** `onChecked` hears after every look and every answer whether both are granted. */
  constructor(
    private onChecked: (isGranted: boolean) => void,
    storage: Permission = photoLibrary,
  ) {
    this.permissions = [cameraPermission, storage];
  }

  /** At the screen's first focus. */
  async start(): Promise<void> {
    this.appState = AppState.addEventListener('change', (state) => {
      if (state === 'active') {
        void this.check();
      }
    });
    await this.check();
    for (const permission of this.permissions) {
      if (this.appState) {
        await this.keep(permission, permission.askPermission());
        this.report();
      }
    }
  }

  /** When the screen goes. */
  stop(): void {
    this.appState?.remove();
    this.appState = undefined;
  }

  private async check() {
    await Promise.all(this.permissions.map((each) => this.keep(each, each.isAllowed())));
    this.report();
  }

  private async keep(permission: Permission, answer: Promise<boolean>) {
    if (await answer.catch(() => this.granted.has(permission))) {
      this.granted.add(permission);
    } else {
      this.granted.delete(permission);
    }
  }

  private report() {
    if (this.appState) {
      this.onChecked(this.granted.size === this.permissions.length);
    }
  }
}
