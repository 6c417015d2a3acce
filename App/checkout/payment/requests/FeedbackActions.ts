/*
 * Sends a shopper's message, with the platform it comes from, as a store action that has one type
 * for success and one for failure.
 */
import { post } from '../../../core/api/request';
import { requestAction } from '../../../core/store/requestAction';

const FeedbackService = {
  sendFeedback: (message: string, platform: string) =>
    post<unknown>('feedback', { Message: message, Platform: platform }),
};

/** What shoppers say about the app. No slice keeps it. */
export const FeedbackActions = {
  ActionCreator: {
    sendFeedback: (message: string, platform: string) =>
      requestAction({
        success: 'POST_FEEDBACK_SUCCESS',
        failure: 'POST_FEEDBACK_FAILED',
        // Passed as a function, which leaves the sending to `requestAction`.
        call: () => FeedbackService.sendFeedback(message, platform),
        successFields: (response) => ({ response }),
      }),
  },
};
