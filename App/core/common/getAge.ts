/**
 * How many milliseconds ago it was. The device's clock may have been put back since: a time that lies
 * far ahead is as good as one long ago.
 */
export const getAge = (time: number): number => Math.abs(Date.now() - time);
