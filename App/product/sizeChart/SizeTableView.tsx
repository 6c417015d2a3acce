/*
 * Draws one table that `readSizeGuide` has prepared: a title bar, the grid, and for some clothes a
 * note and heading above it and a measuring guide below. `table.notes` picks the entry of `NOTES`,
 * and that entry's group becomes part of each label key. A null `notes` leaves only the title and
 * the grid.
 */
import { ScrollView, View } from 'react-native';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../../ui/text/CvnText';
import { MeasuringGuide } from './MeasuringGuide';
import type { SizeTable } from './readSizeGuide';
import { SizeChartScreenStyleFactory } from './SizeChartScreenStyleFactory';

/**
 * Tops and shirts share men's texts and picture, and differ only in the heading over the grid.
 */
const MEN = { group: 'menTop', picture: require('../../res/images/chart-top-men.png') };
const NOTES = {
  womenClothing: {
    group: 'womenClothing',
    picture: require('../../res/images/chart-clothes-women.png'),
    header: 'tableHeader',
  },
  top: { ...MEN, header: 'topTableHeader' },
  shirt: { ...MEN, header: 'shirtTableHeader' },
};

/** The systems' names stay while their sizes scroll past. */
function Grid({ headings, hasSizeHeadings, rows }: SizeTable) {
  const { grid } = SizeChartScreenStyleFactory.getStyle();
  // British sizes as headings need their system named in the corner; over group names the corner
  // stays blank.
  const corner = hasSizeHeadings ? LabelStore.getLabelWithKey('SizeChartScreen-UK') : '';
  // The corner takes up the height of the heading row, so that names and values stay level.
  // Headings with rows UK and EU give three cells here; without headings there are two, and no
  // corner.
  const names = [...(headings.length > 0 ? [corner] : []), ...rows.map(({ name }) => name)];
  // The names are keyed by index because the corner's text may equal a row's name.
  return (
    <View style={grid.row}>
      <View>
        {names.map((name, index) => (
          <View key={index} style={grid.nameCell}>
            <CvnText style={grid.bold}>{name}</CvnText>
          </View>
        ))}
      </View>
      <ScrollView horizontal tabIndex={0} bounces={false} contentContainerStyle={grid.scrolled}>
        <View style={grid.row}>
          {headings.map(({ text, span }, index) => (
            <View key={index} style={[grid.getCell(span), !hasSizeHeadings && grid.groupCell]}>
              <CvnText style={hasSizeHeadings ? grid.text : grid.bold}>{text}</CvnText>
            </View>
          ))}
        </View>
        {rows.map(({ name, values }) => (
          <View key={name} style={grid.row}>
            {values.map((value, index) => (
              <View key={index} style={grid.getCell(1)}>
                <CvnText style={grid.text}>{value}</CvnText>
              </View>
            ))}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

/** One table of sizes, for clothes between its heading and its measuring guide. */
export function SizeTableView({ table }: { table: SizeTable }) {
  const style = SizeChartScreenStyleFactory.getStyle();
  const notes = table.notes && NOTES[table.notes];
  // For a top, `sizeNote` becomes `SizeChartScreen-chartNote-menTop-sizeNote`. It is called only
  // where `notes` is set, as the group would otherwise be undefined in the key.
  const getNote = (name: string) =>
    LabelStore.getLabelWithKey(`SizeChartScreen-chartNote-${notes?.group}-${name}`);
  return (
    <>
      <View style={style.titleBar}>
        <CvnText style={style.title} role="heading">
          {table.title}
        </CvnText>
      </View>
      {notes && (
        <>
          <CvnText style={style.note}>{getNote('sizeNote')}</CvnText>
          <View style={style.headerBar}>
            <CvnText style={style.header}>{getNote(notes.header)}</CvnText>
          </View>
        </>
      )}
      <Grid {...table} />
      {notes && <MeasuringGuide getNote={getNote} picture={notes.picture} />}
    </>
  );
}
