/** A category's id and the text of its badge, such as "12-New". */
const badgePattern = /^(\d+)-([A-Za-z0-9 ]+)$/;

/** The badges by category id. Editors type them by hand: what doesn't read as one is left out. */
export function getCategoriesBadges(lines: unknown): Record<string, string> {
  const texts = Array.isArray(lines) ? lines.filter((line) => typeof line === 'string') : [];
  const badges = texts.flatMap((text) => {
    const [, categoryId, badge] = badgePattern.exec(text) ?? [];
    return categoryId && badge ? [[categoryId, badge] as const] : [];
  });
  return Object.fromEntries(badges);
}
