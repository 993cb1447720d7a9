import { useState } from 'react';

import { HStack } from '../../stacks/HStack';
import { useResponsive } from '../../theme/useResponsive';
import { GalleryCard } from './GalleryCard';
import { galleryIngredients } from './galleryIngredients';

/** As many cards as the longest customisation screen has. */
export function GalleryGrid() {
  const { match } = useResponsive();
  const [quantities, setQuantities] = useState<Readonly<Record<string, number>>>({ 'sweet-potato': 2, apple: 1 });
  const [openSlug, setOpenSlug] = useState<string>();

  const change = (slug: string, step: number) =>
    setQuantities((current) => ({ ...current, [slug]: Math.max(0, (current[slug] ?? 0) + step) }));
  const open = (slug: string, isOpen: boolean) => setOpenSlug(isOpen ? slug : undefined);

  return (
    <HStack itemsPerRow={match([3, 2, 4, 5])} gap={match([8, 16])}>
      {galleryIngredients.map((ingredient) => (
        <GalleryCard
          key={ingredient.slug}
          ingredient={ingredient}
          quantity={quantities[ingredient.slug]}
          isOpen={openSlug === ingredient.slug}
          onOpen={open}
          onChange={change}
        />
      ))}
    </HStack>
  );
}
