import { useIntl } from 'react-intl';

import { useResponsive } from '@/plinth/theme';

import { messages } from './messages';
import { NavbarTextLinkCta } from './NavbarTextLinkCta';

export function NavbarLoyaltyCta({ points, onPress }: { points: number; onPress: () => void }) {
  const { formatMessage, formatNumber } = useIntl();
  const { isMD } = useResponsive().minWidth;
  return (
    <NavbarTextLinkCta testID="nav-bar.loyalty" aria-label={formatMessage(messages.loyaltyA11y)} onPress={onPress}>
      {isMD
        ? formatMessage(messages.loyaltyWithPoints, { points: formatNumber(points) })
        : formatMessage(messages.loyalty)}
    </NavbarTextLinkCta>
  );
}
