import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

/** Darkens the top of a picture, so that the light back button over it can be seen. */
export function PictureShade() {
  return <LinearGradient colors={['#222222FF', '#FFFFFF00']} style={styles.shade} />;
}

const styles = StyleSheet.create({
  shade: { position: 'absolute', top: 0, left: 0, right: 0, height: '50%', opacity: 0.6 },
});
