import type { OpeningHours } from '../storeHours';

/** Reads a week written as "Mon 10:30-21:00, Tue 10:30-17:00, Wed -". */
export const parseHours = (text: string): OpeningHours[] =>
  text.split(', ').map((entry) => {
    const [day = '', start = '', end = ''] = entry.split(/[ -]/);
    return { day, start, end };
  });
