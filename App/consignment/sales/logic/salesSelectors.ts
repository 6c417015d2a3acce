import { isSameId } from '../../../core/common/isSameId';
import type { Identifier } from '../../../core/common/types/Identifier';
import type { SalesState } from '../../../core/store/SalesActions';

/** What the shared slice says about one request: nothing, while it is about another. */
export function getRequestState(
  { requestId, isFetching, data, error, updateRequest }: SalesState,
  id: Identifier | undefined,
) {
  const isHeld = id !== undefined && isSameId(requestId, id);
  return {
    isHeld,
    isLoading: isHeld && Boolean(isFetching),
    detail: isHeld ? data : undefined,
    /** An earlier answer never stands in: its offer may have been answered since. */
    hasFailed: isHeld && error !== undefined,
    isUpdating: Boolean(updateRequest?.isFetching) && isSameId(updateRequest?.requestId, id),
  };
}

/** A change of the request was answered, as done or as refused: it has to be loaded again. */
export function wasChangeAnswered(
  before: SalesState,
  { updateRequest }: SalesState,
  id: Identifier | undefined,
): boolean {
  return (
    updateRequest?.data !== undefined &&
    updateRequest.data !== before.updateRequest?.data &&
    isSameId(updateRequest.requestId, id)
  );
}
