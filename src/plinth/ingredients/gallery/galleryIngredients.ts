/*
 * Turns a list of slugs into the ingredients that the gallery draws, each with a name and a
 * picture's address worked out from its slug. The list is built once, as the module loads, so the
 * environment's settings must be readable by then.
 */
import { getEnvVars } from '@/common/settings/getEnvVars';
import { capitalizeFirstLetter } from '@/common/text/text';

/** Ingredients from the sandbox's kitchen: as many as the longest customization screen shows. */
const slugs = `
  romaine baby-spinach spring-mix shredded-kale arugula napa-cabbage golden-quinoa wild-rice jasmine-rice farro
  soba-noodles pearl-couscous grilled-chicken paprika-chicken seared-salmon pepper-steak garlic-shrimp crisp-tofu
  herb-falafel soft-egg avocado goat-cheese shaved-parmesan feta mozzarella halloumi blue-cheese hummus cucumber
  cherry-tomatoes radish carrot-ribbons pickled-onion red-cabbage sweet-potato roasted-beets crisp-chickpeas
  black-beans charred-corn edamame roasted-broccoli roasted-cauliflower roasted-mushrooms brussels-sprouts green-beans
  snap-peas roasted-peppers kalamata-olives apple orange-segments strawberries pomegranate dried-cranberries basil
  cilantro mint dill scallions jalapeno toasted-sesame pumpkin-seeds sunflower-seeds sliced-almonds maple-walnuts
  roasted-peanuts crisp-onions tortilla-strips sourdough-croutons sourdough rosemary-flatbread lemon-olive-oil
  aged-balsamic anchovy-parmesan buttermilk-chive miso-ginger lemon-tahini herb-avocado basil-pesto peanut-lime
  honey-mustard`;

export type GalleryIngredient = { slug: string; name: string; picture: string };

/**
 * Takes any slug, whether or not it is in the list above. "sweet-potato" gets the name "Sweet
 * potato". The picture's path starts with a slash, so it replaces the endpoint's own path and
 * keeps only its origin.
 */
export function getGalleryIngredient(slug: string): GalleryIngredient {
  return {
    slug,
    name: capitalizeFirstLetter(slug.replaceAll('-', ' ')),
    picture: new URL(`/pictures/ingredient/${slug}.webp`, getEnvVars().GRAPHQL_ENDPOINT).toString(),
  };
}

/**
 * Without `trim`, the line break at the start of the text would yield an empty first slug.
 */
export const galleryIngredients = slugs.trim().split(/\s+/).map(getGalleryIngredient);
