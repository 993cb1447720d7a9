const MS_PER_MINUTE = 60_000;
/** To notice the text and to find its beginning. */
const EXTRA_TIME = 2000;

export function calculateEstimatedReadingTimeInMs(text: string, wordsPerMinute = 120): number {
  const wordsCount = text.trim().split(/\s+/).length;
  return (wordsCount / wordsPerMinute) * MS_PER_MINUTE + EXTRA_TIME;
}
