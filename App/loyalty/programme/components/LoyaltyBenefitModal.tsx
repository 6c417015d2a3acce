/*
 * Shows the details of a benefit in a sheet below the navigation bar: a heading with a close
 * button, then a scrolling body of descriptions, tables and terms. The owner holds both the
 * benefit and the open flag, and the sheet only reports the press on its button. Each description
 * passes its tables to InfoTables, which draws them in a common frame.
 */
import { Fragment } from 'react';
import { Platform, ScrollView, View } from 'react-native';
import { NavBarHeight } from '../../../core/common/styleTokens';
import { useWindowSize } from '../../../core/common/windowSize';
import { ModalBox } from '../../../ui/boxes/ModalBox';
import { CloseButton } from '../../../ui/buttons/CloseButton';
import { CvnText } from '../../../ui/text/CvnText';
import type { Benefit, InfoTable } from '../logic/readLoyaltyContent';
import { LoyaltyStyleFactory } from './LoyaltyStyleFactory';

interface LoyaltyBenefitModalProps {
  /**
   * Stays set after closing; without it, or without details in it, nothing is rendered.
   */
  item?: Benefit;
  isOpen: boolean;
  onCloseButtonPress: () => void;
}

/** What stays free under the sheet: the tab bar and a margin. */
const SPACE_BELOW = 50 + (Platform.OS === 'ios' ? 20 : 40);

/** The tables of a section share one frame. */
function InfoTables({ tables }: { tables: InfoTable[] }) {
  const { modal, text } = LoyaltyStyleFactory.getStyle();
  // Stops a description without tables from leaving an empty frame.
  if (tables.length === 0) {
    return null;
  }
  return (
    <View style={modal.tables}>
      {tables.map((table, tableIndex) => (
        <Fragment key={tableIndex}>
          <View style={modal.tableHeader}>
            <CvnText style={text.modal.tableHeader}>{table.Display}</CvnText>
          </View>
          {table.Items.map(({ Display, Value }, index) => (
            <View key={index} style={modal.tableRow}>
              <View style={modal.leftCell}>
                <CvnText style={text.modal.description}>{Display}</CvnText>
              </View>
              <View style={modal.rightCell}>
                <CvnText style={text.modal.description}>{Value}</CvnText>
              </View>
            </View>
          ))}
        </Fragment>
      ))}
    </View>
  );
}

/** The details of a benefit. */
export function LoyaltyBenefitModal({
  item,
  isOpen,
  onCloseButtonPress,
}: LoyaltyBenefitModalProps) {
  // The hook has to run before the early return, since React needs the same hooks at every render.
  // It also resizes the sheet when the window changes.
  const { width, height } = useWindowSize();
  // Only the first entry is shown. A missing or empty list gives undefined here and ends in the
  // return below.
  const info = item?.Modals?.at(0);
  if (!info) {
    return null;
  }
  const { modal, text } = LoyaltyStyleFactory.getStyle();
  // Serves as the heading and as the sheet's spoken name: "First dibs" becomes "FIRST DIBS".
  const title = info.Title.toLocaleUpperCase();
  // In a window 390 wide the sheet is 366, leaving 12 on either side. Its height is what remains
  // after the bar above and SPACE_BELOW. Neither a press on the backdrop nor a swipe closes it,
  // which leaves that to the close button.
  return (
    <ModalBox
      isOpen={isOpen}
      position="top"
      style={{
        alignSelf: 'center',
        width: width - 24,
        height: height - NavBarHeight - SPACE_BELOW,
        marginTop: NavBarHeight,
      }}
      backdropPressToClose={false}
      swipeToClose={false}
      accessibilityLabel={title}
    >
      <View style={modal.heading}>
        <CvnText style={text.modal.title} numberOfLines={2} role="heading">
          {title}
        </CvnText>
        <CloseButton style={modal.close} onPress={onCloseButtonPress} />
      </View>
      <ScrollView contentContainerStyle={modal.body} tabIndex={0}>
        <CvnText style={text.modal.sectionTitle}>{info.SectionTitle}</CvnText>
        {info.Descriptions.map(({ Display, Commissions }, index) => (
          <Fragment key={index}>
            <CvnText style={text.modal.description}>{Display}</CvnText>
            <InfoTables tables={Commissions} />
          </Fragment>
        ))}
        <CvnText style={text.modal.term}>{info.Term}</CvnText>
      </ScrollView>
    </ModalBox>
  );
}
