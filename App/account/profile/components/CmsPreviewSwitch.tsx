/*
 * Shows a labelled switch for a flag that DeviceStore keeps between starts. The stored value is
 * read once after mounting, and each change goes to the local state and to the store.
 */
import { useEffect, useState } from 'react';
import { Switch, View } from 'react-native';
import { DeviceStore } from '../../../core/platform/DeviceStore';
import { CvnText } from '../../../ui/text/CvnText';
import { ProfileDetailStyleFactory } from '../../components/ProfileDetailStyleFactory';
import { getEditLabel } from '../logic/profileForm';

/** For editors: from the next start on, the app asks for content that isn't published yet. */
export function CmsPreviewSwitch() {
  // The switch shows as off until the stored value has been read.
  const [isOn, setOn] = useState(false);
  const style = ProfileDetailStyleFactory.getStyle();
  useEffect(() => {
    void DeviceStore.isShowCMSPreview().then(setOn);
  }, []);
  return (
    <View style={style.cmsPreview}>
      <CvnText style={style.strong}>{getEditLabel('CMSPreview')}</CvnText>
      <Switch
        value={isOn}
        accessibilityLabel={getEditLabel('CMSPreview')}
        onValueChange={(value) => {
          // Setting the state first lets the controlled switch move at once, without waiting for
          // the store.
          setOn(value);
          void DeviceStore.setCMSPreviewDisplay(value);
        }}
      />
    </View>
  );
}
