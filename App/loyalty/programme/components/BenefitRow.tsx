/*
 * Draws one benefit of the selected tier as a row. On a phone the row holds the caption and that
 * tier's value; on a tablet the caption is followed by a cell for each tier, so the tiers can be
 * compared. The small render functions inside share the icon and the styles, and a press on the
 * info button hands the benefit to the owner, which shows the details.
 */
import { Image, type StyleProp, View, type ViewStyle } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import { getAccessibilityLabel } from '../../../localisation/accessibilityLabels';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { SpokenImage } from '../../../ui/pictures/SpokenImage';
import { CvnText } from '../../../ui/text/CvnText';
import type { Benefit } from '../logic/readLoyaltyContent';
import { findBenefitIcon } from './loyaltyIcons';
import { getTierWidth, LoyaltyStyleFactory } from './LoyaltyStyleFactory';

const TICK = require('../../../res/images/loyalty-tick.png');
const GREY_TICK = require('../../../res/images/loyalty-tick-disabled.png');
const DOT = require('../../../res/images/loyalty-dot.png');
const INFO = require('../../../res/images/sell-back-info-faq.png');
const GREY_INFO = require('../../../res/images/iconquestiongrey.png');

interface BenefitRowProps {
  /** As the selected tier has it. */
  benefit: Benefit;
  /** For tablets: the same benefit in each tier. A tier that doesn't list it has an empty cell. */
  columns: readonly { tierName: string; isActive: boolean; entry?: Benefit }[];
  /**
   * Receives the entry of the cell that was pressed, which on a tablet comes from the column and
   * not from benefit.
   */
  onInfoButtonPress: (benefit: Benefit) => void;
}

/** A benefit with an icon shows marks and details; any other is a plain row of texts. */
export function BenefitRow({ benefit, columns, onInfoButtonPress }: BenefitRowProps) {
  const { benefit: table, text } = LoyaltyStyleFactory.getStyle();
  const { isTablet } = GridLayout;
  const isEnabled = benefit.IsEnabled;
  // Decides for the whole row: without an icon there are no marks and no info buttons in any
  // column.
  const icon = findBenefitIcon(benefit.Name, isEnabled);

  const getTextStyle = (isLit: boolean) => [
    text.tabContent.styles,
    isLit ? text.tabContent._enable : text.tabContent._disabled,
  ];

  // A mark needs both an icon and a known value. In a row without an icon the value "tick" is
  // printed as that word.
  const renderValue = ({ Value, IsEnabled }: Benefit, isLit: boolean) => {
    // Taken from the entry and not from isLit: on a tablet an included benefit of an inactive tier
    // has a grey tick but is still read out as included.
    const meaning = getAccessibilityLabel(IsEnabled ? 'included' : 'notIncluded');
    if (icon && Value === 'tick') {
      const source = isLit ? TICK : GREY_TICK;
      return (
        <SpokenImage source={source} style={table.tick} accessible accessibilityLabel={meaning} />
      );
    }
    if (icon && Value === 'dot') {
      return <SpokenImage source={DOT} style={table.dot} accessible accessibilityLabel={meaning} />;
    }
    return (
      <CvnText style={[getTextStyle(isLit), { textAlign: isTablet ? 'center' : 'right' }]}>
        {Value}
      </CvnText>
    );
  };

  const renderInfoButton = (entry: Benefit, isLit: boolean, style?: StyleProp<ViewStyle>) => {
    // An entry without details gets no button, not even a grey one.
    if (!icon || !entry.Modals) {
      return null;
    }
    // The unlit mark is a plain view with no role, label or press, so assistive technology doesn't
    // announce a button that does nothing.
    return isLit ? (
      <TouchSurface
        style={[table.info, style]}
        role="button"
        accessibilityLabel={`${getAccessibilityLabel('help')}: ${entry.Display}`}
        onPress={() => onInfoButtonPress(entry)}
      >
        <Image source={INFO} style={table.infoIcon} />
      </TouchSurface>
    ) : (
      <View style={[table.info, style]}>
        <Image source={GREY_INFO} style={table.inertInfoIcon} />
      </View>
    );
  };

  // The cell is kept when a tier lacks the benefit, so the columns stay aligned across the rows.
  const renderColumns = () =>
    columns.map(({ tierName, isActive, entry }) => {
      // Lit only in the active tier's column and only if that tier includes the benefit; a missing
      // entry counts as not included.
      const isLit = isActive && Boolean(entry?.IsEnabled);
      return (
        <View key={tierName} style={[table.column, { width: getTierWidth(tierName) }]}>
          {entry && renderValue(entry, isLit)}
          {entry && renderInfoButton(entry, isLit, table.infoInColumn)}
        </View>
      );
    });

  // On a phone the info button follows the caption; on a tablet each cell has its own.
  return (
    <View style={[table.row, !isTablet && table._phone, !icon && table._plain]}>
      <View style={table.caption}>
        {icon && <Image source={icon} style={table.icon} />}
        <CvnText style={getTextStyle(isEnabled)} numberOfLines={2}>
          {benefit.Display}
        </CvnText>
        {!isTablet && renderInfoButton(benefit, isEnabled)}
      </View>
      {isTablet ? (
        renderColumns()
      ) : (
        <View style={table.phoneCell}>{renderValue(benefit, isEnabled)}</View>
      )}
    </View>
  );
}
