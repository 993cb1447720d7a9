import offer1x from './pictures/offer-1.jpg';
import offer2x from './pictures/offer-2.jpg';
import offerLarge1x from './pictures/offer-large-1.jpg';
import offerLarge2x from './pictures/offer-large-2.jpg';

/** For offers without a picture of their own; each for plain and for sharper screens. */
export const DefaultImage = [offer1x, offer2x] as const;
export const DefaultImageLarge = [offerLarge1x, offerLarge2x] as const;
