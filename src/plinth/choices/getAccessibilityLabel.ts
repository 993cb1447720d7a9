export type RatingLabel = {
  /** What a star says, with "{starValue}" and "{value}" in place of the numbers. */
  ratingLabel?: string;
};

type StarValues = { value: number; starValue: number; accessibility?: RatingLabel };

export function getAccessibilityLabel({ value, starValue, accessibility }: StarValues): string {
  const template = accessibility?.ratingLabel ?? 'Rate as {starValue}, currently {value}';
  return template.replace('{starValue}', String(starValue)).replace('{value}', String(value));
}
