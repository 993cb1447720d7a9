/*
 * Turns the shared categories and products into one restaurant's menu, without the dishes that it
 * doesn't sell. A category left without dishes stays in the menu.
 */
import type { MenuCategory } from '../restaurants/restaurant.ts';
import type { Kitchen } from './kitchen.ts';
import { menuProduct } from './menuProduct.ts';
import { categories, products } from './products.ts';

export function openMenu(kitchen: Kitchen): readonly MenuCategory[] {
  return categories.map(({ slug, name, description }, index) => {
    // Counts from 1: the third category of restaurant 12 gets 123.
    const id = `${kitchen.restaurantId}${index + 1}`;
    return {
      id,
      name,
      description,
      isCustom: slug === 'create-your-own',
      products: products
        .filter((record) => record.category === slug && !kitchen.notSold.includes(record.slug))
        .map((record) => menuProduct(record, kitchen, id)),
    };
  });
}
