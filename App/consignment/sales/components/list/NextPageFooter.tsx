/*
 * Closes a paged list with a spinner while the next page loads, or with an error and a link to try
 * again once it has failed.
 */
import { View } from 'react-native';
import { LabelStore } from '../../../../localisation/LabelStore';
import { LoadingIndicator } from '../../../../ui/states/LoadingIndicator';
import { CvnText } from '../../../../ui/text/CvnText';
import { SalesListStyleFactory } from './SalesListStyleFactory';

/**
 * With 'unasked' neither the spinner nor the error is shown, but the footer's frame is still drawn
 * and takes up its place.
 */
export type NextPage = 'unasked' | 'loading' | 'failed';

interface NextPageFooterProps {
  nextPage: NextPage;
  onTryAgain: () => void;
}

/** A list whose next page didn't come must not pass for a whole one. */
export function NextPageFooter({ nextPage, onTryAgain }: NextPageFooterProps) {
  const { footer } = SalesListStyleFactory.getStyle();
  return (
    <View style={footer.styles}>
      <LoadingIndicator visible={nextPage === 'loading'} />
      {nextPage === 'failed' && (
        <CvnText style={footer.text}>
          {LabelStore.getLabelWithKey('common-error500')}{' '}
          <CvnText style={footer.link} role="link" onPress={onTryAgain}>
            {LabelStore.getLabelWithKey('productDetailScreen-modalMessage-tryAgain')}
          </CvnText>
        </CvnText>
      )}
    </View>
  );
}
