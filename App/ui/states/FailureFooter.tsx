import { StyleSheet } from 'react-native';
import { Colors } from '../../core/common/styleTokens';
import type { Failure } from '../boxes/failureMessages';
import { ErrorMessage } from '../inputs/ErrorMessage';

/** Says at the foot of a page why a request led nowhere. The page stays in use for another try. */
export function FailureFooter({ failure }: { failure?: Failure }) {
  return failure ? (
    <ErrorMessage error={failure} containerStyle={styles.note} textStyle={styles.text} />
  ) : null;
}

const styles = StyleSheet.create({
  note: {
    alignSelf: 'stretch',
    paddingHorizontal: 20,
    paddingVertical: 12,
    backgroundColor: Colors.white.color,
    borderTopWidth: 1,
    borderTopColor: Colors.red.color,
  },
  text: { textAlign: 'center' },
});
