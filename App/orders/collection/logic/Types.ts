/** The ways in which goods change hands, in the words of a return request. */
export const Types = {
  dropOff: 'DropOff',
  pickUp: 'PickUp',
  sendIn: 'SendIn',
  none: null,
} as const;

export type CollectionType = (typeof Types)[keyof typeof Types];
