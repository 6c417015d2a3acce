/*
 * Turns a titled set of row descriptions into a band with rows under it. What a row holds decides
 * its look: a `switch` value makes it a toggle, and anything else makes it a button that ends in a
 * text or an icon.
 */
import { Image, Switch, View } from 'react-native';
import { getEntries } from '../../../core/common/getEntries';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import type { ProfileRow, ProfileRows } from '../logic/profileRows';
import { ProfileStyleFactory } from './ProfileStyleFactory';

const ARROW = require('../../../res/images/arrow-small-right.png');

function Row({ row }: { row: ProfileRow }) {
  const { section } = ProfileStyleFactory.getStyle();
  const label = <CvnText style={section.label}>{row.label}</CvnText>;
  // The test is against `undefined` because `false` is a real value here: a switch that is off.
  if (row.switch !== undefined) {
    return (
      <View style={section.row}>
        {label}
        <Switch
          value={row.switch}
          onValueChange={row.onValueChange}
          accessibilityLabel={row.label}
        />
      </View>
    );
  }
  // A text takes the place of the icon; without one, the row shows its own icon or else the arrow.
  return (
    <TouchSurface style={section.row} onPress={row.onPress} role="button">
      {label}
      {row.text ? (
        <CvnText style={section.value} numberOfLines={1}>
          {row.text}
        </CvnText>
      ) : (
        <Image source={row.icon ?? ARROW} />
      )}
    </TouchSurface>
  );
}

/** A band with a title, and rows of settings under it. */
export function ProfileSectionList({ title, labels }: { title: string; labels: ProfileRows }) {
  // The band keeps its height even when the title is empty. A row whose text is exactly '' is
  // skipped, whereas a row with no text at all stays. Labels serve as keys, so they must differ
  // within a section.
  const { section } = ProfileStyleFactory.getStyle();
  return (
    <View>
      <View style={section.header}>
        {title !== '' && (
          <CvnText style={section.title} role="heading">
            {title}
          </CvnText>
        )}
      </View>
      {getEntries(labels).map((row) => row.text !== '' && <Row key={row.label} row={row} />)}
    </View>
  );
}
