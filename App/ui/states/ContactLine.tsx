/*
 * Draws a text and, below it, a pressable row with an optional icon and an underlined label. The
 * lower-cased contact type picks the icon and the label's style, while a press hands `openContact`
 * the type and contact as they came in. The contact itself isn't drawn; it only names the row for
 * screen readers when the type is empty.
 */
import { Image, View } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import { openContact } from '../../core/utils/openContact';
import { ContactLineStyleFactory } from './ContactLineStyleFactory';
import { CvnText } from '../text/CvnText';
import { EmptyViewStyleFactory } from './EmptyViewStyleFactory';
import { TouchSurface } from '../buttons/TouchSurface';

/**
 * The keys are in lower case because they are looked up with the lower-cased contact type.
 */
const ICONS = {
  whatsapp: {
    phone: require('../../res/images/whatsapp_icon.png'),
    tablet: require('../../res/images/whatsapp_icon_large.png'),
  },
  line: {
    phone: require('../../res/images/line_icon.png'),
    tablet: require('../../res/images/line_icon_large.png'),
  },
};

interface ContactLineProps {
  text: string;
  contactType: string;
  /** A phone number, or the id of a LINE account. */
  contact: string;
}

/** A text with the messenger or number under it by which the customer care is reached. */
export function ContactLine({ text, contactType, contact }: ContactLineProps) {
  const table = ContactLineStyleFactory.getStyle();
  const kind = contactType.toLowerCase();
  // A type such as "Phone" gives null, and the row then shows its label without a picture.
  const icons = kind === 'whatsapp' || kind === 'line' ? ICONS[kind] : null;
  return (
    <>
      <CvnText style={[EmptyViewStyleFactory.getStyle().descriptionLink.styles, table.text.styles]}>
        {text}
      </CvnText>
      <TouchSurface
        style={table.row.styles}
        onPress={() => openContact(contactType, contact)}
        role="link"
        accessibilityLabel={contactType || contact}
      >
        {icons && <Image source={GridLayout.isTablet ? icons.tablet : icons.phone} />}
        <View>
          <CvnText
            style={[table.label.styles, kind === 'whatsapp' && table.label._whatsApp.styles]}
          >
            {contactType === 'WhatsApp' ? contactType : contactType.toUpperCase()}
          </CvnText>
        </View>
      </TouchSurface>
    </>
  );
}
