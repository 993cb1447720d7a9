/** The ms from midnight to a time such as "09:30"; nothing for any other text. */
export function parseTimeOfDay(text = ''): number | undefined {
  const [, hours, minutes] = /^([01]\d|2[0-3]):([0-5]\d)$/.exec(text) ?? [];
  return hours === undefined ? undefined : (Number(hours) * 60 + Number(minutes)) * 60 * 1000;
}
