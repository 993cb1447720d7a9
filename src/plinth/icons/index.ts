export {
  allIcons,
  IconAliases,
  type IconName,
  LoyaltyIcons,
  PaymentIcons,
  StandardIcons,
  UnsortedIcons,
} from './allIcons';
export { Icon, type IconProps } from './Icon';
export type { IconLinkPalette } from './IconLink';
export { IconLink, type IconLinkProps } from './IconLink';
export { MapIcons } from './MapIcons';
export { MapLocationsIcons } from './MapLocationsIcons';
export { ProgressIcons } from './ProgressIcons';
export { SocialIcons } from './SocialIcons';
