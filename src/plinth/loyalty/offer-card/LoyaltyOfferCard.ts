import { LoyaltyOfferCardButton } from './LoyaltyOfferCardButton';
import { LoyaltyOfferCardContainer } from './LoyaltyOfferCardContainer';
import { LoyaltyOfferCardContentContainer } from './LoyaltyOfferCardContentContainer';
import { LoyaltyOfferCardDetailsModal } from './LoyaltyOfferCardDetailsModal';
import { LoyaltyOfferCardFloatingLabel } from './LoyaltyOfferCardFloatingLabel';
import { LoyaltyOfferCardFooter } from './LoyaltyOfferCardFooter';
import { LoyaltyOfferCardImage } from './LoyaltyOfferCardImage';
import { LoyaltyOfferCardLabel } from './LoyaltyOfferCardLabel';
import { LoyaltyOfferCardPressableText } from './LoyaltyOfferCardPressableText';
import { LoyaltyOfferCardTag } from './LoyaltyOfferCardTag';
import { LoyaltyOfferCardText } from './LoyaltyOfferCardText';
import { LoyaltyOfferCardTitle } from './LoyaltyOfferCardTitle';
import { LoyaltyOfferCardProgressBar } from './progress/LoyaltyOfferCardProgressBar';

/** What a card for an offer is put together from: a picture, texts, the progress, buttons, and the terms. */
export const LoyaltyOfferCard = {
  Container: LoyaltyOfferCardContainer,
  ContentContainer: LoyaltyOfferCardContentContainer,
  Image: LoyaltyOfferCardImage,
  Tag: LoyaltyOfferCardTag,
  Label: LoyaltyOfferCardLabel,
  FloatingLabel: LoyaltyOfferCardFloatingLabel,
  Title: LoyaltyOfferCardTitle,
  Text: LoyaltyOfferCardText,
  PressableText: LoyaltyOfferCardPressableText,
  Button: LoyaltyOfferCardButton,
  ProgressBar: LoyaltyOfferCardProgressBar,
  Footer: LoyaltyOfferCardFooter,
  DetailsModal: LoyaltyOfferCardDetailsModal,
} as const;
