/*
 * Draws a pressable pencil icon with the label for updating beside it, styled from the address
 * view's table.
 */
import { Image, type StyleProp, type ViewStyle } from 'react-native';
import { LabelStore } from '../../localisation/LabelStore';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { CvnText } from '../../ui/text/CvnText';
import { AddressViewStyleFactory } from './AddressViewStyleFactory';

const PENCIL = require('../../res/images/icon-update-red.png');

interface UpdateLinkProps {
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

/**
 * The press event isn't passed on, so `onPress` is called without arguments. `style` comes after
 * the base style and can override it.
 */
export function UpdateLink({ style, onPress }: UpdateLinkProps) {
  const table = AddressViewStyleFactory.getStyle().updateLink;
  return (
    <TouchSurface style={[table.styles, style]} onPress={() => onPress?.()} role="button">
      <Image source={PENCIL} style={table.icon} />
      <CvnText style={table.text}>{LabelStore.getLabelWithKey('OrderDetailScreen-UPDATE')}</CvnText>
    </TouchSurface>
  );
}
