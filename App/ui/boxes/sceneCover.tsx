import { createContext, type ReactNode, type Ref, useCallback, useContext, useState } from 'react';
import { Platform, View, type ViewProps } from 'react-native';

/** A box tells its scene that it is open; the function that it gets back tells that it has closed. */
export const CoverSceneContext = createContext<(() => () => void) | null>(null);
export const IsCoveredContext = createContext(false);

/**
 * Android's screen reader knows no modal views and would read on under an open box. So a scene
 * counts its open boxes, and its content hides from the reader while there is one.
 */
export function SceneCover({ children }: { children: ReactNode }) {
  const [openBoxes, setOpenBoxes] = useState(0);
  const cover = useCallback(() => {
    setOpenBoxes((count) => count + 1);
    return () => setOpenBoxes((count) => count - 1);
  }, []);
  return (
    <CoverSceneContext value={Platform.OS === 'android' ? cover : null}>
      <IsCoveredContext value={openBoxes > 0}>{children}</IsCoveredContext>
    </CoverSceneContext>
  );
}

export function useImportanceUnderBoxes() {
  return useContext(IsCoveredContext) ? 'no-hide-descendants' : 'auto';
}

/** A view with content of the scene. */
export function CoverableView(props: ViewProps & { ref?: Ref<View> }) {
  return <View {...props} importantForAccessibility={useImportanceUnderBoxes()} />;
}
