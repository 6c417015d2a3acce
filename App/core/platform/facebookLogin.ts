import { developmentLog } from './developmentLog';
import { nativeModule } from './nativeModule';

interface FacebookLoginModule {
  logOut: () => void;
}

const facebook = nativeModule<FacebookLoginModule>('FBLoginManager', {
  logOut: () => developmentLog('Facebook', 'log out'),
});

export function logOut(): void {
  facebook.logOut();
}
