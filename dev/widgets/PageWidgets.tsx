/*
 * Shows the building blocks of whole pages: empty states, the loading indicator, pictures with a
 * placeholder and the split layout. It is a plain function of the current labels and holds no
 * state. The components meant to fill a screen are given fixed sizes where needed, since they
 * stand here one below the other in a scrolling column.
 */
import { View } from 'react-native';
import { Colors } from '../../App/core/common/styleTokens';
import { LabelStore } from '../../App/localisation/LabelStore';
import { CvnCtaButton } from '../../App/ui/buttons/CvnCtaButton';
import { CvnSplitView } from '../../App/ui/layout/CvnSplitView';
import { EmptyView } from '../../App/ui/states/EmptyView';
import { LoadingIndicator } from '../../App/ui/states/LoadingIndicator';
import { PlaceholderImage } from '../../App/ui/pictures/PlaceholderImage';
import { Sample } from './Sample';
import { SampleText } from './SampleText';

/**
 * The bundler resolves require while building, so the path must remain a literal string and the
 * picture must exist at that place.
 */
const SAD_BAG = require('../../App/res/images/icon-sad-shopping-bag.png');
const BANNER = require('../../App/res/images/banner-whiteglove.jpg');

export function PageWidgets() {
  const label = LabelStore.getLabelWithKey;
  // A sentence in three parts, with the link in the middle. It is spread into two EmptyViews that
  // differ in contactType, "WhatsApp" and "Line", so that the same words can be compared in both.
  const contact = {
    descriptionStart: label('sellbackCatalogListingScreen-noContentDescStart'),
    descriptionLink: '+65 0000 0000',
    descriptionEnd: label('sellbackCatalogListingScreen-noContentDescEnd'),
  };
  // EmptyView accepts a single description or button as well as an array of them, and the first
  // two samples show one form each. A source of null never loads, which keeps the left
  // PlaceholderImage in its waiting state, while the bundled banner on the right does load; both
  // have the same 150 by 105 frame. The split view's weights of 4 and 6 add up to 10, so side by
  // side the columns take 40 and 60 percent.
  return (
    <>
      <Sample name="EmptyView: with a button" isWide>
        <EmptyView
          style={{ height: 400 }}
          image={SAD_BAG}
          title={label('cartScreen-emptyCartTitle')}
          description={label('cartScreen-emptyCartContent')}
          button={{ text: label('cartScreen-startShopping') }}
        />
      </Sample>
      <Sample name="EmptyView: contact line, WeChat ids, two buttons" isWide>
        <EmptyView
          style={{ height: 520 }}
          image={SAD_BAG}
          title={label('common-noTitle')}
          description={[label('cartScreen-emptyCartContent'), label('common-error500')]}
          {...contact}
          contactType="WhatsApp"
          wechatContact={[{ Value: 'corvane-sg' }, { Value: 'corvane-cn' }]}
          button={[
            { text: label('cartScreen-startShopping') },
            { text: label('common-ok'), type: CvnCtaButton.type.white },
          ]}
        />
      </Sample>
      <Sample name="EmptyView: LINE" isWide>
        <EmptyView style={{ height: 260 }} title="" {...contact} contactType="Line" />
      </Sample>
      <Sample name="LoadingIndicator" isWide ground={Colors._bgGrey.backgroundColor}>
        <LoadingIndicator visible />
      </Sample>
      <Sample name="PlaceholderImage: loading for ever; loaded">
        <View style={{ flexDirection: 'row', gap: 10 }}>
          <View style={{ width: 150, height: 105 }}>
            <PlaceholderImage source={null} style={{ width: 150, height: 105 }} />
          </View>
          <View style={{ width: 150, height: 105 }}>
            <PlaceholderImage source={BANNER} style={{ width: 150, height: 105 }} />
          </View>
        </View>
      </Sample>
      <Sample name="CvnSplitView: 4 to 6 on tablets, one column on phones" isWide>
        <CvnSplitView>
          <CvnSplitView.LeftView weight={4} style={Colors._bgGrey}>
            <SampleText>{label('cartScreen-total')}</SampleText>
          </CvnSplitView.LeftView>
          <CvnSplitView.RightView weight={6} style={Colors._red3}>
            <SampleText>{label('cartScreen-startShopping')}</SampleText>
          </CvnSplitView.RightView>
        </CvnSplitView>
      </Sample>
    </>
  );
}
