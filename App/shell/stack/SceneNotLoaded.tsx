/*
 * Fills the page with a centred message and two buttons, and leaves both decisions to its caller
 * through callbacks. It holds no state: the words are looked up in LabelStore at each draw.
 */
import { StyleSheet, View } from 'react-native';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnCtaButton } from '../../ui/CvnCtaButton';
import { CvnText } from '../../ui/CvnText';

interface SceneNotLoadedProps {
  onTryAgain: () => void;
  onBack: () => void;
}

/** In place of a screen whose code could not be fetched, as when the connection is lost. */
export function SceneNotLoaded({ onTryAgain, onBack }: SceneNotLoadedProps) {
  // Completes a key from its last part: 'tryAgain' reads
  // 'productDetailScreen-modalMessage-tryAgain'. The back button's label has another prefix, so it
  // is looked up directly.
  const message = (name: string) =>
    LabelStore.getLabelWithKey('productDetailScreen-modalMessage-' + name);
  return (
    <View style={styles.page}>
      <CvnText style={styles.text}>{message('NoNetworkMessage')}</CvnText>
      <CvnCtaButton buttonText={message('tryAgain')} onPress={onTryAgain} />
      <CvnCtaButton buttonText={LabelStore.getLabelWithKey('common-back')} onPress={onBack} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: 15, padding: 30, backgroundColor: '#ffffff' },
  text: { textAlign: 'center' },
});
