import { ScanCardBalance } from './ScanCardBalance';
import { ScanCardContainer } from './ScanCardContainer';
import { ScanCardCta } from './ScanCardCta';
import { ScanCardIllustration } from './ScanCardIllustration';
import { ScanCardQrCode } from './ScanCardQrCode';
import { ScanCardText } from './ScanCardText';
import { ScanCardTitle } from './ScanCardTitle';

/** A tall panel with a code to be scanned. The code and the button share the free height above them. */
export const ScanCard = {
  Container: ScanCardContainer,
  CardBalance: ScanCardBalance,
  Cta: ScanCardCta,
  Illustration: ScanCardIllustration,
  Text: ScanCardText,
  Title: ScanCardTitle,
  QrCode: ScanCardQrCode,
} as const;
