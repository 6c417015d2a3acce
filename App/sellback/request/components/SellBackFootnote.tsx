/*
 * Shows the conditions of sale as a bulleted list, followed by a tick box whose sentence ends in a
 * link to the policy. Whether the box is ticked and whether the warning shows are both decided by
 * the caller; a press is merely reported through onCheck.
 */
import { View } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import type { NavigationDelegate } from '../../../shell/stack/NavigationDelegate';
import { ErrorMessage } from '../../../ui/inputs/ErrorMessage';
import { TickBox } from '../../../ui/inputs/TickBox';
import { CvnText } from '../../../ui/text/CvnText';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import { buildFaqRoute } from '../../logic/sellRoutes';
import { SellBackRequestStyleFactory } from './SellBackRequestStyleFactory';

const { getLabelWithKey } = LabelStore;

/**
 * The order here is the order on screen, and each label key also serves as the React key, so a key
 * must not occur twice.
 */
const TERMS = [
  'SellBackFootnote-line1SellToUs',
  'SellBackFootnote-line2SellToUs',
  'SellBackFootnote-line3SellToUs',
  'SellBackFootnote-line4SellToUs',
];

interface SellBackFootnoteProps {
  checked: boolean;
  onCheck: () => void;
  showWarning: boolean;
  navigator: NavigationDelegate;
}

/** The terms of selling, and the seller's agreement to them. */
export function SellBackFootnote({
  checked,
  onCheck,
  showWarning,
  navigator,
}: SellBackFootnoteProps) {
  const { footnote } = SellBackRequestStyleFactory.getStyle();
  const { text, fill } = SellStyleFactory.getStyle();
  // The sentence is kept in two parts so that only the policy name is a link. The tick box gets
  // both joined without a separator as its label, so any space between them must come from the
  // label texts.
  const agreement = getLabelWithKey('SellBackFootnote-line4');
  const policy = getLabelWithKey('SellBackFootnote-corvaneSellReturnPolicy');
  // The label is looked up on press, when the route is built.
  const openPolicy = () => navigator.go(buildFaqRoute(getLabelWithKey('profileScreen-faq')));
  return (
    <View style={footnote.styles}>
      <CvnText style={text.bold}>{getLabelWithKey('SellBackFootnote-termConditions')}</CvnText>
      {TERMS.map((key) => (
        <View key={key} style={footnote.line}>
          <CvnText style={text.small} aria-hidden>
            •
          </CvnText>
          <CvnText style={[text.small, fill]}>{getLabelWithKey(key)}</CvnText>
        </View>
      ))}
      <View style={footnote.agreement}>
        <TickBox isTicked={checked} label={agreement + policy} onPress={onCheck} />
        <CvnText style={[text.small, fill]}>
          {agreement}
          <CvnText style={footnote.link} onPress={openPolicy} role="link">
            {policy}
          </CvnText>
        </CvnText>
      </View>
      {showWarning && (
        <ErrorMessage error={getLabelWithKey('SellBackFootnote-pleaseAgreeToSellBackPolicy')} />
      )}
    </View>
  );
}
