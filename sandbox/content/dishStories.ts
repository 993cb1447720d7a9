import { menuIngredient } from '../kitchen/menuIngredients.ts';
import { products } from '../kitchen/products.ts';
import type { CategorySlug, IngredientRecord, ProductRecord } from '../kitchen/types.ts';

const file = (url: string, title: string, contentType = 'image/webp') => ({
  fields: { title, file: { url, contentType } },
});

/** What an ingredient is praised for, and from which amount on. The most convincing praise comes first. */
const virtues: readonly (readonly [string, (ingredient: IngredientRecord) => boolean])[] = [
  ['High in protein', ({ nutrition }) => nutrition.proteinG >= 10],
  ['Rich in fiber', ({ nutrition }) => nutrition.dietaryFiberG >= 3],
  ['Good fats', ({ nutrition }) => nutrition.totalFatG >= 5 && nutrition.saturatedFatG < nutrition.totalFatG / 4],
  ['Hardly any sugar', ({ nutrition }) => nutrition.totalCarbsG >= 2 && nutrition.sugarsG < 1],
  ['Light', ({ nutrition }) => nutrition.calories <= 25],
  ['Kind to the climate', ({ co2eKg }) => co2eKg <= 0.05],
];

function getHighlights(ingredients: readonly IngredientRecord[]) {
  const known = ingredients.filter(({ kind }) => kind !== 'DRESSING');
  const best = new Set(virtues.flatMap(([, checkIfHas]) => known.filter(checkIfHas)));
  return [...best].slice(0, 3).map((ingredient) => ({
    fields: {
      name: ingredient.name,
      highlights: virtues.flatMap(([virtue, checkIfHas]) => (checkIfHas(ingredient) ? virtue : [])).slice(0, 3),
      image: file(`/pictures/ingredient/${ingredient.slug}.webp`, ingredient.name),
    },
  }));
}

const list = new Intl.ListFormat('en-US');

const bands: Partial<Record<CategorySlug, object>> = {
  seasonal: { mobileHeaderBackgroundColor: '#e8dcc6', mobileHeaderForegroundColor: '#0e150e' },
  'warm-bowls': { mobileHeaderBackgroundColor: '#630e00', mobileHeaderForegroundColor: '#f8f7f0' },
};

function tellOf({ slug, name, category, description, ingredients, customType }: ProductRecord) {
  const records = [...new Set(ingredients)].map((each) => menuIngredient(each, 'whole').ingredient);
  const parts = list.format(records.map((record) => record.name.toLowerCase()));
  return {
    fields: {
      baseProductSlug: slug,
      isEnabled: customType === undefined,
      subheading: description,
      ...(parts && { description: `Made with ${parts}.` }),
      superIngredients: getHighlights(records),
      carousel: [
        {
          fields: {
            imageVideo: file(`/content/films/${slug}.webm`, `${name}, up close`, 'video/webm'),
            staticImage: file(`/content/films/${slug}.webp`, `${name}, up close`),
          },
        },
        { fields: { imageVideo: file(`/content/pictures/wide/${slug}.webp`, `${name} and what is in it`) } },
      ],
      ...bands[category],
      ...(records.length > 0 && {
        nutritionistPhoto: file('/content/pictures/nutritionist.svg', 'Imogen Farrow', 'image/svg+xml'),
        nutritionistTitle: 'Balanced by Imogen Farrow, nutritionist',
      }),
    },
  };
}

/** The entries of the content type "productDetails": one page for each dish, written from its recipe. */
export const dishStories = products.map(tellOf);
