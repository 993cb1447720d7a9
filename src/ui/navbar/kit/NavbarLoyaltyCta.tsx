import { useIntl } from 'react-intl';

import { useResponsive } from '@/plinth/theme';

import { messages } from './messages';
import { NavbarTextLinkCta } from './NavbarTextLinkCta';

type Props = { points: number | undefined; onPress: () => void };

/** Points that aren't known yet are left out: they would be wrong for a moment. */
export function NavbarLoyaltyCta({ points, onPress }: Props) {
  const { formatMessage, formatNumber } = useIntl();
  const { isMD } = useResponsive().minWidth;
  return (
    <NavbarTextLinkCta testID="nav-bar.loyalty" aria-label={formatMessage(messages.loyaltyA11y)} onPress={onPress}>
      {isMD && points !== undefined
        ? formatMessage(messages.loyaltyWithPoints, { points: formatNumber(points) })
        : formatMessage(messages.loyalty)}
    </NavbarTextLinkCta>
  );
}
