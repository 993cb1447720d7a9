import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parse } from 'date-fns/parse';

/** Rewrites a date from one pattern to another; null when the text doesn't follow the first. */
export function formatDateFromTo(text = '', fromPattern = 'yyyy-MM-dd', toPattern = 'MM/dd/yyyy'): string | null {
  const date = parse(text, fromPattern, new Date());
  return isValid(date) ? format(date, toPattern) : null;
}
