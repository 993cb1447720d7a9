/** The edges of the screen that a header touches: its content keeps clear of notches there. */
export type SafeAreaEdges = readonly ('top' | 'right' | 'left')[] | null;
