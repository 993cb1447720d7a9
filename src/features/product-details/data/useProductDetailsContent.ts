import { useContentfulClient, useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import type { ProductDetailsFields } from '@/domain/menu/dishMedia';
import type { ContentAsset, ContentEntry } from '@/services/content/ContentClient';

/** The content that all pages about dishes share. */
interface ScreenFields {
  screenTitle: string;
  ingredientHighlightsTitle: string;
  nutritionInfoTitle: string;
  shouldShowNutritionInfoSection: boolean;
}

export interface IngredientHighlight {
  name: string;
  image: ContentAsset;
  /** The dish's advantages, in a word or two each. */
  highlights: string[];
}

interface DishFields extends ProductDetailsFields {
  subheading: string;
  description: string;
  superIngredients: ContentEntry<IngredientHighlight>[];
  mobileHeaderBackgroundColor: string;
  mobileHeaderBackgroundImage: ContentAsset;
  mobileHeaderForegroundColor: string;
  nutritionistPhoto: ContentAsset;
  nutritionistTitle: string;
  nutritionistLogo: ContentAsset;
  nutritionistLogoWidth: number;
  nutritionistLogoHeight: number;
}

export type ProductDetailsMappedContent = ReturnType<typeof mapContent>;

function mapContent(screen: Partial<ScreenFields> = {}, dish: Partial<DishFields> = {}) {
  const { superIngredients = [], carousel = [], ...story } = dish;
  const { shouldShowNutritionInfoSection = false, ...titles } = screen;
  const ingredientHighlights = superIngredients.map(({ fields }) => fields);
  return { ...titles, ...story, shouldShowNutritionInfoSection, ingredientHighlights, carousel };
}

/** The brand's content about a dish. A dish without its own entry has no page. */
export function useProductDetailsContent({ baseProductSlug }: { baseProductSlug: string }) {
  const isServiceOn = useContentfulClient() !== undefined;
  const screen = useContentfulContentTypeEntry<ScreenFields>({ contentType: 'productDetailsScreen' });
  const dish = useContentfulContentTypeEntry<DishFields>({
    contentType: 'productDetails',
    searchParams: { 'fields.isEnabled': true, 'fields.baseProductSlug': baseProductSlug },
    // This also loads the pictures of the linked entries.
    include: 2,
  });
  return {
    fetching: screen.fetching || dish.fetching,
    hasRemoteData: dish.data !== undefined,
    /** The request has failed, so the app can't tell whether there is an entry. */
    hasError: isServiceOn && !dish.data && dish.error !== undefined,
    mappedContent: mapContent(screen.data?.fields, dish.data?.fields),
  };
}
