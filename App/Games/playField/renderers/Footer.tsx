import { memo } from 'react';
import { View } from 'react-native';
import { CvnText } from '../../../ui/text/CvnText';
import type { Entities } from '../engine/entities';
import { PlayFieldStyleFactory } from '../PlayFieldStyleFactory';

/** "//" parts the text; a piece that begins with "*" stands out. */
export const Footer = memo(function Footer({ size, footerText }: Entities['footer']) {
  // The height is only a minimum, so a text of several lines makes the block grow.
  const { footer } = PlayFieldStyleFactory.getStyle();
  return (
    <View style={[footer.block, { width: size.width, minHeight: size.height }]}>
      <CvnText style={footer.text}>
        {footerText.split('//').map((piece, index) => (
          <CvnText key={index} style={piece.startsWith('*') && footer.emphasis}>
            {piece.replace(/^\*/, '')}
          </CvnText>
        ))}
      </CvnText>
    </View>
  );
});
