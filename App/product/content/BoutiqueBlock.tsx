/*
 * Presents the boutique behind a piece with its picture, name, country and number of items. A
 * press on this part opens the boutique's page, and a separate button calls `onMessage`. The
 * picture's size is worked out from the window, so it follows a rotation or a resized window.
 */
import { Image, useWindowDimensions, View } from 'react-native';
import { getText } from '../../core/common/getText';
import { GridLayout } from '../../core/common/GridLayout';
import type { BoutiqueSummary } from '../../core/common/types/Listing';
import { LabelStore } from '../../localisation/LabelStore';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { Picture } from '../../ui/pictures/Picture';
import { CvnText } from '../../ui/text/CvnText';
import { ContentStyleFactory } from './ContentStyleFactory';

const ARROW = require('../../res/images/arrow-small-right.png');

interface BoutiqueBlockProps extends Pick<SceneProps, 'navigator'> {
  boutique: BoutiqueSummary;
  onMessage: () => void;
}

const getLabel = (name: string) => LabelStore.getLabelWithKey('boutiqueListScreen-' + name);

/** The boutique that sells the piece: its page is a tap away, and so is a message to it. */
export function BoutiqueBlock({ boutique, navigator, onMessage }: BoutiqueBlockProps) {
  const table = ContentStyleFactory.getStyle().boutique;
  // A tablet gives the block half of the window: 512 of 1024. A phone gives all of it.
  const paneWidth = useWindowDimensions().width / (GridLayout.isTablet ? 2 : 1);
  const width = Math.round(GridLayout.isTablet ? paneWidth - 24 : paneWidth);
  // Taken from the pane, not from the narrowed `width`: a pane of 512 gives a picture of 488 by
  // 371, a phone of 390 one of 390 by 244. Both are rounded, since they also go into the picture's
  // address as the size to ask for.
  const height = Math.round(GridLayout.isTablet ? (paneWidth * 29) / 40 : paneWidth / 1.6);
  const name = getText(boutique.Name);
  const url = getText(boutique.Url);
  const picture = getText(boutique.AltImageUrl);
  // A missing or unreadable count becomes NaN and then 0. Both 0 and 1 take the 'item' label.
  const count = Number(boutique.ItemCount) || 0;
  const open = () => {
    // Without an address there is no page to open, so the press does nothing.
    if (url) {
      navigator.go({ name: 'boutiqueDetail', boutiqueUrl: url, boutiqueName: name });
    }
  };
  // The message button stands outside the pressable part, so a press on it doesn't open the
  // boutique's page as well. It needs an explicit `true`; a missing flag hides it.
  return (
    <>
      <TouchSurface onPress={open} role="link">
        {picture ? (
          <Picture
            source={{ uri: `${picture};width=${width};height=${height};quality=100` }}
            style={{ width, height }}
          />
        ) : null}
        <View style={table.header}>
          <View style={table.nameRow}>
            <CvnText style={table.name}>{name.toLocaleUpperCase()}</CvnText>
            <Image source={ARROW} style={table.arrow} />
          </View>
          <CvnText style={table.location}>
            {`${getText(boutique.Country)}  |  ${count} ${getLabel(count > 1 ? 'items' : 'item')}`}
          </CvnText>
        </View>
      </TouchSurface>
      {boutique.IsMessagingEnabled === true && (
        <CvnCtaButton
          buttonText={getLabel('message')}
          buttonStyle={table.button}
          onPress={onMessage}
        />
      )}
    </>
  );
}
