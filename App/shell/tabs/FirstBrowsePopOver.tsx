import { useEffect, useState } from 'react';
import type { LayoutRectangle } from 'react-native';
import { DeviceStore, DeviceStoreKey } from '../../core/platform/DeviceStore';
import { generateDeviceStoreWith } from '../../core/utils/deviceStoreKeys';
import { CvnPopOver, PopOverType } from '../screen/CvnPopOver';

const BASE_KEYS = {
  [PopOverType.MainMenuModal]: DeviceStoreKey.MainMenuPopOver,
  [PopOverType.SellBack]: DeviceStoreKey.SellbackPopOver,
  [PopOverType.ImageSearch]: DeviceStoreKey.ImageSearchPopOver,
};

interface FirstBrowsePopOverProps {
  type?: PopOverType;
  from?: string;
  rootViewLayout?: LayoutRectangle | null;
}

/** A hint that shows until its first tap, once for each version of the app. */
export function FirstBrowsePopOver({
  type = PopOverType.MainMenuModal,
  from,
  rootViewLayout,
}: FirstBrowsePopOverProps) {
  // Fixed from the start: the app's version may become known while the hint is on screen.
  const [key] = useState(() => generateDeviceStoreWith(BASE_KEYS[type], from, true));
  const [isVisible, setIsVisible] = useState(false);

  useEffect(() => {
    let isMounted = true;
    DeviceStore.isFirstTime(key).then(
      (isFirstTime) => isMounted && setIsVisible(isFirstTime),
      () => undefined,
    );
    return () => {
      isMounted = false;
    };
  }, [key]);

  const dismiss = () => {
    setIsVisible(false);
    void DeviceStore.setVisited(key);
  };

  return (
    <CvnPopOver
      isVisible={isVisible}
      onPress={dismiss}
      type={type}
      from={from}
      rootViewLayout={rootViewLayout}
    />
  );
}
