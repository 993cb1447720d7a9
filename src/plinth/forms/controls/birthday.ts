/** A day of every year; both count from 1. */
export type Birthday = { month: number; day: number };

/** Some are born on the 29th of February. */
const monthLengths = [31, 29, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31];

export function getMonthLength(month: number): number {
  return monthLengths[month - 1] ?? 0;
}

/** Reads a month and a day such as "3/7" or "03/07". */
export function readBirthday(text: string): Birthday | undefined {
  const [month = 0, day = 0] = text.split('/').map(Number);
  return day >= 1 && day <= getMonthLength(month) ? { month, day } : undefined;
}

/** Always with two digits each: a form takes "3/7" for a change of "03/07". */
export function writeBirthday({ month, day }: Birthday): string {
  return [month, day].map((number) => String(number).padStart(2, '0')).join('/');
}
