import { useEffect, useState } from 'react';
import { GlobalAppEmitter, GlobalAppEvent } from '../../core/store/GlobalAppEmitter';

/**
 * Whether a field that opens a picker looks edited, and the function that makes it so. It lasts
 * until any picker closes: fields don't know which picker is theirs.
 */
export function usePickerField(): [boolean, () => void] {
  const [isEditing, setEditing] = useState(false);
  useEffect(() => {
    const stop = () => setEditing(false);
    const subscription = GlobalAppEmitter.addListener(GlobalAppEvent.PICKER_DOWN, stop);
    return () => subscription.remove();
  }, []);
  return [isEditing, () => setEditing(true)];
}
