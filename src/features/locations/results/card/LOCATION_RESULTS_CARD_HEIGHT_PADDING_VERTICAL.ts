import { theme } from '@/plinth/theme';

/** Above and below what is on a card: on phones, and on wider screens. */
export const LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL = [theme.spacing[4], theme.spacing[3]] as const;
