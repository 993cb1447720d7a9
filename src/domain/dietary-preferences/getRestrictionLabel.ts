import { capitalizeFirstLetter } from '@/common/text/text';

/** "TREE_NUTS" reads "Tree Nuts". */
export function getRestrictionLabel(restriction: string): string {
  return restriction.toLowerCase().split('_').map(capitalizeFirstLetter).join(' ');
}
