/*
 * Draws the workshops as links, each of which opens a page in the browse screen under its
 * translated name. Two constant tables hold the tiles, and GridLayout.isTablet picks the table
 * together with the layout: tablets get rows with the logo below them, phones get the logo first
 * and captioned pictures after it. Both layouts share the same label lookup and the same way of
 * opening a page.
 */
import { Image, View } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import { labelsOf } from '../../localisation/LabelStore';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { CvnText } from '../../ui/text/CvnText';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { SellStyleFactory } from './SellStyleFactory';

/** Label, picture and page of each workshop. */
const PHONE_TILES = [
  ['leatherGoodsAtelier', require('../../res/images/bitmap1.png'), '/sell/atelier-leather-goods'],
  ['gemstoneJewelleryAtelier', require('../../res/images/bitmap2.png'), '/sell/atelier-jewellery'],
  ['timepieceAtelier', require('../../res/images/bitmap3.png'), '/sell/atelier-watch'],
  ['ourExperts', require('../../res/images/bitmap4.png'), '/sell/atelier-expert'],
] as const;

/**
 * Has its own pictures and order, and names the watch workshop with another label key than the
 * phone table, though both lead to the same path. A changed path has to be changed in both tables.
 * The names serve as React keys, so they must stay unique within a table. Each require needs a
 * literal path, because the bundler resolves it at build time.
 */
const TABLET_TILES = [
  [
    'leatherGoodsAtelier',
    require('../../res/images/leather-atelier.jpg'),
    '/sell/atelier-leather-goods',
  ],
  ['watchAtelier', require('../../res/images/watch-atelier.jpg'), '/sell/atelier-watch'],
  [
    'gemstoneJewelleryAtelier',
    require('../../res/images/jewellery-atelier.jpg'),
    '/sell/atelier-jewellery',
  ],
  ['ourExperts', require('../../res/images/our-expert.jpg'), '/sell/atelier-expert'],
] as const;

/** Who examines what is sold here, with a page about each workshop. */
export function AtelierFooter({ navigator }: Pick<SceneProps, 'navigator'>) {
  const { footer, text, bitmapImage } = SellStyleFactory.getStyle();
  const getLabel = labelsOf('sellScreen-');
  // Takes the tile's values first and returns the press handler, so nothing is opened while the
  // tiles are being drawn.
  const open = (title: string, shortUri: string) => () =>
    navigator.go({ name: 'browseScreen', title, shortUri });

  if (GridLayout.isTablet) {
    return (
      <View style={footer.styles}>
        {TABLET_TILES.map(([name, picture, path]) => (
          <TouchSurface
            key={name}
            style={footer.row}
            role="link"
            onPress={open(getLabel(name), path)}
          >
            <Image source={picture} alt="" />
            <CvnText style={footer.rowText}>{getLabel(name)}</CvnText>
          </TouchSurface>
        ))}
        <Image source={require('../../res/images/atelier-logo-small.png')} alt="" />
        <CvnText style={[text.atelierText, footer.smallText]}>{getLabel('atelierLogo')}</CvnText>
      </View>
    );
  }
  return (
    <View style={footer.styles}>
      <Image source={require('../../res/images/atelier-logo.png')} alt="" />
      <CvnText style={text.atelierText}>{getLabel('atelierLogo')}</CvnText>
      <View style={footer.tiles}>
        {PHONE_TILES.map(([name, picture, path]) => (
          <TouchSurface key={name} role="link" onPress={open(getLabel(name), path)}>
            <Image source={picture} alt="" />
            <View style={bitmapImage.styles}>
              <CvnText style={text.bitmapText}>{getLabel(name)}</CvnText>
            </View>
          </TouchSurface>
        ))}
      </View>
    </View>
  );
}
