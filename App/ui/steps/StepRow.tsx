import type { ReactNode } from 'react';
import { type ImageSourcePropType, View } from 'react-native';
import { LabelStore } from '../../localisation/LabelStore';
import { SpokenImage } from '../pictures/SpokenImage';
import { StepsStyleFactory } from './StepsStyleFactory';

interface StepRowProps {
  /** From 1. */
  number: number;
  /** The picture of that number. */
  icon?: ImageSourcePropType;
  /** A line leads down from the number. */
  isConnected: boolean;
  /** Another row comes below. */
  isFollowed?: boolean;
  children: ReactNode;
}

/** One of the numbered steps that tell, from top to bottom, what happens next. */
export function StepRow({
  number,
  icon,
  isConnected,
  isFollowed = isConnected,
  children,
}: StepRowProps) {
  const { row } = StepsStyleFactory.getStyle();
  const name = `${LabelStore.getLabelWithKey('ReturnGeneral-Step')} ${number}`;
  return (
    <View style={row.styles}>
      <View style={row.rail}>
        {!!icon && (
          <SpokenImage source={icon} style={row.icon} accessible accessibilityLabel={name} />
        )}
        {isConnected && <View style={row.line} />}
      </View>
      <View style={[row.body, isFollowed && row._followed]}>{children}</View>
    </View>
  );
}
