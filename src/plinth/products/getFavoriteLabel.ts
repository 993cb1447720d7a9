/** Says what pressing a dish's heart will do, where the screen has no words of its own for it. */
export function getFavoriteLabel(isFavorite: boolean): string {
  return isFavorite ? 'Remove from favorites' : 'Add to favorites';
}
