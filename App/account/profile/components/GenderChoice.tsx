/*
 * Renders the profile's genders as a group of radio buttons. It keeps no choice of its own: a
 * press reports a position through `onChoose`, and the mark moves only when a new `genderIndex`
 * comes back in the props.
 */
import { View } from 'react-native';
import type { ProfileViewData } from '../../../core/common/types/Profile';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { ProfileDetailStyleFactory } from '../../components/ProfileDetailStyleFactory';
import { getEditLabel } from '../logic/profileForm';

/**
 * `genderIndex` is a position in `genderList`, so 1 marks the second entry, and an index outside
 * the list marks none. Labels double as React keys and must therefore differ.
 */
interface GenderChoiceProps extends Pick<ProfileViewData, 'genderList' | 'genderIndex'> {
  onChoose: (index: number) => void;
}

export function GenderChoice({ genderList, genderIndex, onChoose }: GenderChoiceProps) {
  const { block, title, text, radio } = ProfileDetailStyleFactory.getStyle();
  return (
    <View style={block}>
      <CvnText style={title}>{getEditLabel('gender')}</CvnText>
      <View style={radio.group} role="radiogroup" accessibilityLabel={getEditLabel('gender')}>
        {genderList.map(({ label }, index) => (
          <TouchSurface
            key={label}
            style={radio.styles}
            onPress={() => onChoose(index)}
            role="radio"
            aria-checked={index === genderIndex}
          >
            <View style={[radio.ring, index === genderIndex && radio._selected]} />
            <CvnText style={text}>{label}</CvnText>
          </TouchSurface>
        ))}
      </View>
    </View>
  );
}
