import type { Order } from '../state';
import { DAY } from './time';

const RETURN_DAYS = 14;

type Dated = Pick<Order, 'createdAt'>;

/** Two days on the way: enough for the tracking page to have something to tell. */
export const getDeliveryTime = ({ createdAt }: Dated) => createdAt + 3 * DAY;

/** Until then the pieces can be returned; after it the order brings its credits. */
export const getReturnEnd = (order: Dated) => getDeliveryTime(order) + RETURN_DAYS * DAY;
