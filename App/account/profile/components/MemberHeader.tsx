/*
 * Draws a banner that is one large button: the picture, the greeting and the pencil all sit inside
 * a single touch surface, so a press anywhere calls `onPress`. The names come from the member
 * data, and where the press leads is up to the parent.
 */
import { Image } from 'react-native';
import { getText } from '../../../core/common/getText';
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors } from '../../../core/common/styleTokens';
import type { ProfileViewData } from '../../../core/common/types/Profile';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { getProfileLabel } from '../logic/getProfileLabel';
import { ProfileStyleFactory } from './ProfileStyleFactory';

const PICTURE = GridLayout.isTablet
  ? require('../../../res/images/tablet-post-login.jpg')
  : require('../../../res/images/login-banner.png');
const PENCIL = require('../../../res/images/icon-edit-white.png');

/** Greets the member, and leads to the profile's form. */
export function MemberHeader({
  member,
  onPress,
}: {
  member: ProfileViewData;
  onPress: () => void;
}) {
  // No window width is passed, as the only style that depends on it, `headerButton`, isn't used
  // here.
  const { memberHeader, picture } = ProfileStyleFactory.getStyle();
  // An empty first name also drops the comma: "Ann" and "Lee" give the greeting, then ", Ann Lee",
  // while a lone "Lee" follows the greeting after just a space.
  const firstName = getText(member.firstname);
  return (
    <TouchSurface style={memberHeader.styles} onPress={onPress} role="button">
      <Image source={PICTURE} style={picture} resizeMode="cover" />
      <CvnText style={memberHeader.greeting} numberOfLines={1}>
        {getProfileLabel('hi') + (firstName && ', ')}
        <CvnText style={memberHeader.name}>{`${firstName} ${getText(member.lastname)}`}</CvnText>
      </CvnText>
      <Image source={PENCIL} style={memberHeader.icon} tintColor={Colors.black.color} />
    </TouchSurface>
  );
}
