import { NativeModules } from 'react-native';

/** The app's own native module of that name, or the stand-in of builds made without it. */
export function nativeModule<Module extends object>(name: string, standIn: Module): Module {
  return (NativeModules[name] as Module | undefined) ?? standIn;
}
