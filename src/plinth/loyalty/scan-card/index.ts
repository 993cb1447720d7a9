export { ScanCard } from './ScanCard';
export { ScanCardBalance, type ScanCardBalanceProps } from './ScanCardBalance';
export { ScanCardContainer, type ScanCardContainerProps } from './ScanCardContainer';
export { ScanCardCta, type ScanCardCtaProps } from './ScanCardCta';
export { ScanCardIllustration, type ScanCardIllustrationProps } from './ScanCardIllustration';
export { ScanCardQrCode, type ScanCardQrCodeProps } from './ScanCardQrCode';
export { ScanCardText, type ScanCardTextProps } from './ScanCardText';
export { ScanCardTitle, type ScanCardTitleProps } from './ScanCardTitle';
