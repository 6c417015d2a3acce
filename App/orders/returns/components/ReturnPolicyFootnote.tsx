/*
 * Lists the conditions for a return and asks for agreement to the policy with a tick box. It holds
 * no state: the parent owns the tick and the warning, gets presses through onCheck and decides
 * when to show the error.
 */
import { Image, View } from 'react-native';
import { labelsOf } from '../../../localisation/LabelStore';
import { ErrorMessage } from '../../../ui/inputs/ErrorMessage';
import { TickBox } from '../../../ui/inputs/TickBox';
import { CvnText } from '../../../ui/text/CvnText';
import { ReturnStyleFactory } from './ReturnStyleFactory';

const TICK = require('../../../res/images/icon-tick-grey-copy2.png');
/**
 * Each name serves as label key, after the 'ReturnGeneral-' prefix, and as React key, so names
 * must be unique.
 */
const CONDITIONS = [
  'SecurityTagIsAttached',
  'ItemIsReturnedWithOriginalPackaging',
  'ItemIsNotDamaged',
  'ItemMustBeProperlyPacked',
];

const getLabel = labelsOf('ReturnGeneral-');

interface ReturnPolicyFootnoteProps {
  checked: boolean;
  onCheck: () => void;
  /**
   * Independent of checked: ticking the box doesn't hide the message unless the parent also resets
   * this.
   */
  showWarning: boolean;
  /**
   * Called from the policy name alone, so reading the policy doesn't change the tick.
   */
  onPolicyPress?: () => void;
}

/** What a returned item must be like, and the member's agreement. */
export function ReturnPolicyFootnote(props: ReturnPolicyFootnoteProps) {
  const { policy } = ReturnStyleFactory.getStyle();
  // Used twice: joined with the policy name as the label of the box, and as visible text beside
  // it, where the name must be a separate link.
  const agreement = getLabel('IAgreeTo');
  const policyName = getLabel('CorvaneReturnPolicy');
  return (
    <View style={policy.styles}>
      <CvnText style={policy.text}>{getLabel('PleaseNoteThatWeWillProcessYourReturn')}</CvnText>
      {CONDITIONS.map((name) => (
        <View key={name} style={policy.condition}>
          <Image source={TICK} style={policy.tick} resizeMode="contain" />
          <CvnText style={policy.text}>{getLabel(name)}</CvnText>
        </View>
      ))}
      <View style={policy.agreement}>
        <TickBox
          isTicked={props.checked}
          onPress={props.onCheck}
          label={`${agreement} ${policyName}`}
        />
        <CvnText style={policy.text}>
          {agreement}{' '}
          <CvnText style={policy.link} onPress={props.onPolicyPress} role="link">
            {policyName}
          </CvnText>
        </CvnText>
      </View>
      {props.showWarning && <ErrorMessage error={getLabel('PleaseAgreeToOurReturnPolicy')} />}
    </View>
  );
}
