import type { View } from 'react-native';

/** The drawn field that a failed check scrolls to; none while no card shows that field. */
export type ScrollTarget = View | null | undefined;
