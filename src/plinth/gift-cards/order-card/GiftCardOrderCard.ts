import { GiftCardOrderCardContainer } from './GiftCardOrderCardContainer';
import { GiftCardOrderCardContentContainer } from './GiftCardOrderCardContentContainer';
import { GiftCardOrderCardExtraDetailsContainer } from './GiftCardOrderCardExtraDetailsContainer';
import { GiftCardOrderCardIcon } from './GiftCardOrderCardIcon';
import { GiftCardOrderCardLink } from './GiftCardOrderCardLink';
import { GiftCardOrderCardText } from './GiftCardOrderCardText';

/** A gift card that was bought, as a row: its link first, and over it the container with the texts. */
export const GiftCardOrderCard = {
  Container: GiftCardOrderCardContainer,
  ContentContainer: GiftCardOrderCardContentContainer,
  ExtraDetailsContainer: GiftCardOrderCardExtraDetailsContainer,
  Link: GiftCardOrderCardLink,
  Icon: GiftCardOrderCardIcon,
  Text: GiftCardOrderCardText,
} as const;
