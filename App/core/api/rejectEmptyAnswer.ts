import type { ApiError } from '../common/types/ApiError';

/**
 * ApiClient gives an empty record for an answer that has no body. Where the answer is the point of
 * the request, taking that for a success would lose the user or confirm an order that nobody placed.
 * A list or a bare text in the record's place says as little, and so does a record without the field
 * that the caller `needed`, or one that fails the caller's own test.
 */
export function rejectEmptyAnswer<Answer extends object>(
  answer: Answer,
  needed?: keyof Answer | ((record: Answer) => unknown),
): Answer {
  const isRecord = typeof answer === 'object' && !Array.isArray(answer);
  const hasFields = isRecord && Object.keys(answer).some((field) => field !== 'holdingPage');
  const hasNeeded = () =>
    typeof needed === 'function' ? needed(answer) : !needed || answer[needed];
  if (!hasFields || !hasNeeded()) {
    const failure: ApiError = { status: 200 };
    throw failure;
  }
  return answer;
}
