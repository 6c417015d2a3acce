import type { ApiError } from '../common/types/ApiError';

/**
 * ApiClient gives an empty record for an answer that has no body or isn't JSON. Where the answer is
 * the point of the request, taking that for a success would lose the user or confirm an order that
 * nobody placed.
 */
export function rejectEmptyAnswer<Answer extends object>(answer: Answer): Answer {
  if (Object.keys(answer).every((field) => field === 'holdingPage')) {
    const failure: ApiError = { status: 200 };
    throw failure;
  }
  return answer;
}
