/*
 * Draws the summary of a sell request: pictures, grade, brand and category on top, then a list of
 * captioned facts, then the prices if the item is listed with them. Its data comes ready to show
 * from the workflow's summary. The one thing to press is the link to the listed product, which
 * sends the host's navigator to a search.
 */
import { View } from 'react-native';
import { LabelStore } from '../../../../localisation/LabelStore';
import { TouchSurface } from '../../../../ui/buttons/TouchSurface';
import { Carousel } from '../../../../ui/paging/Carousel';
import { Picture } from '../../../../ui/pictures/Picture';
import { CvnText } from '../../../../ui/text/CvnText';
import { GradeRibbon } from '../GradeRibbon';
import { ConsignmentBox } from '../OfferBoxes';
import { SalesDetailStyleFactory } from '../SalesDetailStyleFactory';
import type { BlockProps } from './SalesDetailHost';

function ItemPictures({ images }: { images: string[] }) {
  const { picture } = SalesDetailStyleFactory.getStyle().saleSummary;
  // Keyed by position, since the same address may occur twice among the images.
  const pictures = images.map((uri, index) => (
    <Picture key={index} source={{ uri }} style={picture} contentFit="contain" />
  ));
  // Two or more pictures go into a carousel, one is drawn by itself, and none leaves an empty
  // frame of the same size. The style is also spread into the carousel as props, so it must remain
  // a plain object whose fields the carousel understands.
  return (
    <View style={picture}>
      {pictures.length > 1 ? (
        <Carousel {...picture} autoplay={false} dotsBottom={2} isFocusable>
          {pictures}
        </Carousel>
      ) : (
        pictures
      )}
    </View>
  );
}

export function SummaryBlock({
  salesRequestId,
  workflow: { summary, currencyCode },
  host,
}: BlockProps) {
  const { panel, saleSummary, text } = SalesDetailStyleFactory.getStyle();
  // Without a listing both the product link and the price box are left out. A listing without a
  // price still gets its link.
  const { listing } = summary;
  // Pairs of label key and value. The label key also serves as the React key of its row, so it may
  // occur only once.
  const facts = [
    ['SalesDetailScreen-WhiteGloveID', `#${salesRequestId}`],
    ['SalesDetailScreen-SubmissionDate', summary.submitted],
    ['SalesDetailScreen-Status', summary.status],
    ['SalesDetailScreen-ContactNumber', summary.contactNumber],
  ];
  // The SKU is both the text shown in the search box and the query that is run.
  const viewProduct = (query: string) =>
    host.navigator.go({
      name: 'searchResult',
      searchBoxDisplayText: query,
      fetchOptions: { query },
    });
  return (
    <View style={panel}>
      <View style={saleSummary.header}>
        <ItemPictures images={summary.images} />
        <View style={saleSummary.item}>
          <GradeRibbon grade={summary.grade} />
          <CvnText style={text.bold}>{summary.brand}</CvnText>
          <CvnText style={text.body}>{summary.category}</CvnText>
          {listing && (
            <TouchSurface role="link" onPress={() => viewProduct(listing.sku)}>
              <CvnText style={saleSummary.link}>
                {LabelStore.getLabelWithKey('SalesDetailScreen-ViewProduct')}
              </CvnText>
            </TouchSurface>
          )}
        </View>
      </View>
      <View style={saleSummary.facts}>
        {facts.map(([key, value]) => (
          <View key={key} style={saleSummary.fact}>
            <CvnText style={saleSummary.caption}>{LabelStore.getLabelWithKey(key) + ': '}</CvnText>
            <CvnText style={saleSummary.value}>{value}</CvnText>
          </View>
        ))}
      </View>
      {listing?.price && (
        <ConsignmentBox
          currencyCode={currencyCode}
          sellingPrice={listing.price.selling_price}
          takeBackValue={listing.price.take_back_value}
        />
      )}
    </View>
  );
}
