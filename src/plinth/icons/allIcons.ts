import type { Drawing } from './Drawing';
import { IconAliases } from './IconAliases';
import { LoyaltyIcons } from './LoyaltyIcons';
import { MapIcons } from './MapIcons';
import { MapLocationsIcons } from './MapLocationsIcons';
import { PaymentIcons } from './PaymentIcons';
import { ProgressIcons } from './ProgressIcons';
import { SocialIcons } from './SocialIcons';
import { StandardIcons } from './StandardIcons';
import { UnsortedIcons } from './UnsortedIcons';

const merged = {
  ...ProgressIcons,
  ...IconAliases,
  ...StandardIcons,
  ...PaymentIcons,
  ...SocialIcons,
  ...MapLocationsIcons,
  ...MapIcons,
  ...LoyaltyIcons,
  ...UnsortedIcons,
};

export type IconName = keyof typeof merged;

/** Of two drawings with one name the later group's counts, so an alias never hides a drawing of a group after it. */
export const allIcons: Readonly<Record<IconName, Drawing>> = merged;
