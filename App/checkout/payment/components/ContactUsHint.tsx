import { View } from 'react-native';
import { getText } from '../../../core/common/getText';
import type { RootState } from '../../../core/store/types';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { PaymentResultStyleFactory } from './PaymentResultStyleFactory';

interface ContactUsHintProps {
  profile: Pick<RootState['profile'], 'contactInfo' | 'currentCountry'>;
  /** Given where something is to be sent in: the hint then points to the e-mail that tells how. */
  countryCode?: string;
}

function getLines({ profile, countryCode }: ContactUsHintProps): string[] {
  const { contactInfo, currentCountry } = profile;
  if (!countryCode) {
    const hours = getText(contactInfo?.WorkingHours);
    return [
      LabelStore.getLabelWithKey('PaymentResultScreen-PleaseContactUsAt'),
      getText(contactInfo?.EmailAddress),
      hours && `(${hours})`,
    ].filter(Boolean);
  }
  const number = getText(contactInfo?.WhatsAppNumber);
  return number && currentCountry?.IsoCode !== 'TW'
    ? [`${LabelStore.getLabelWithKey('ReturnResultScreen-PleaseAlsoCheck')} ${number}`]
    : [LabelStore.getLabelWithKey('SellBackRequestConfirmScreen-PleaseAlsoCheck')];
}

/** The last lines of a result page: how to reach the customer care. */
export function ContactUsHint(props: ContactUsHintProps) {
  const { hint } = PaymentResultStyleFactory.getStyle();
  return (
    <View style={hint.styles}>
      {getLines(props).map((line) => (
        <CvnText key={line} style={hint.text}>
          {line}
        </CvnText>
      ))}
    </View>
  );
}
