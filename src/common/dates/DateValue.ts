/** A date, a time in milliseconds or a date text; an absent value counts as 0 ms. */
export type DateValue = Date | number | string | null | undefined;
