/*
 * Draws one notification as a pressable row: picture, title with an optional bold start, link text
 * with an arrow, and time. It keeps no state: whether it looks read and has a line below comes
 * from props, and a press reports the row's index so that one handler can serve a whole list.
 */
import { Image as Icon, View } from 'react-native';
import { formatNotificationTimeString } from '../../core/utils/dates';
import { CvnText } from '../../ui/text/CvnText';
import { Picture } from '../../ui/pictures/Picture';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { splitNotificationTitle } from '../logic/splitNotificationTitle';
import { NotificationInboxItemStyleFactory } from './NotificationInboxItemStyleFactory';

interface NotificationInboxItemProps {
  /**
   * Comes back unchanged in onPress; a row without one reports -1, which is no valid position.
   */
  index?: number;
  title?: string | null;
  linkText?: string | null;
  time?: string | null;
  /** Address of the picture. */
  image?: string;
  isRead?: boolean;
  /** The last row needs no line below it. */
  isLastNotif?: boolean;
  onPress?: (index: number) => void;
}

export function NotificationInboxItem({
  index = -1,
  title,
  linkText,
  time,
  image = '',
  isRead = false,
  isLastNotif = false,
  onPress,
}: NotificationInboxItemProps) {
  const style = NotificationInboxItemStyleFactory.getStyle();
  const { bold, regular } = splitNotificationTitle(title);
  // The unread colour comes after the base style and so replaces its white. The texts and the
  // arrow are nested in one text element, so they wrap together as a single paragraph. The spaces
  // around the link text set it apart from its neighbours: "Sell now" becomes " SELL NOW ", and a
  // missing text leaves just the two spaces.
  return (
    <TouchSurface
      style={[style.styles, !isRead && style._unread, !isLastNotif && style.divider]}
      role="link"
      onPress={() => onPress?.(index)}
    >
      <Picture source={{ uri: image }} style={style.image.styles} contentFit="cover" alt="" />
      <View style={style.text.styles}>
        <CvnText style={style.text.regular}>
          {bold !== '' && <CvnText style={style.text.bold}>{bold}</CvnText>}
          {regular}
          <CvnText style={style.text.bold}>{` ${linkText?.toUpperCase() ?? ''} `}</CvnText>
          <Icon
            source={require('../../res/images/arrow-x-s-down-black.png')}
            style={style.text.arrow}
            alt=""
          />
        </CvnText>
        <CvnText style={style.text.time}>{formatNotificationTimeString(time)}</CvnText>
      </View>
    </TouchSurface>
  );
}
