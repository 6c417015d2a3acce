import { Image, type ImageSourcePropType } from 'react-native';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { CvnFBLoginButtonStyleFactory } from './CvnFBLoginButtonStyleFactory';

interface LoginMethodButtonProps {
  text: string;
  image: ImageSourcePropType;
  onPress: () => void;
  /** A column with the text under the picture, or a bar with the text beside it. */
  look?: 'content' | 'bar';
}

export function LoginMethodButton({
  text,
  image,
  onPress,
  look = 'content',
}: LoginMethodButtonProps) {
  const style = CvnFBLoginButtonStyleFactory.getStyle()[look];
  return (
    <TouchSurface style={style.styles} onPress={onPress} role="button">
      <Image source={image} style={style.image} resizeMode="cover" />
      <CvnText style={style.text}>{text}</CvnText>
    </TouchSurface>
  );
}
