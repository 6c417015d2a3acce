import { DateTimeOptionData, type Place } from './DateTimeOptionData';

/** The customer brings the goods to one of the marketplace's places. */
export class DropOffOptionData<Data extends Place = Place> extends DateTimeOptionData<Data> {}
