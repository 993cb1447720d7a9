import { logger } from '@/common/logger/logger';
import { capitalizeFirstLetter } from '@/common/text/text';
import { Allergen, DietaryRestriction } from '@/order-api/schemaTypes.generated';

/** "TREE_NUTS" reads "Tree Nuts". */
export function getRestrictionLabel(restriction: string): string {
  return restriction.toLowerCase().split('_').map(capitalizeFirstLetter).join(' ');
}

const log = logger.extend('DIETARY');

const known = new Set<string>([...Object.values(Allergen), ...Object.values(DietaryRestriction)]);

const reported = new Set<string>();

/** Logs once for each unknown name, because the app can't warn the customer of it. */
export function reportUnknownPreferences(names: readonly string[]): void {
  for (const name of names) {
    if (known.has(name) || reported.has(name)) continue;
    reported.add(name);
    log.error(`Nobody is warned of "${name}": the app doesn't know it`);
  }
}
