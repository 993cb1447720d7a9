/*
 * Draws the gift link as text, with a separate label for screen readers; the caller decides what a
 * press does.
 */
import { useIntl } from 'react-intl';

import { messages } from './messages';
import { NavbarTextLinkCta } from './NavbarTextLinkCta';

export function NavbarGiftCta({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <NavbarTextLinkCta testID="nav-bar.gift" aria-label={formatMessage(messages.giftA11y)} onPress={onPress}>
      {formatMessage(messages.gift)}
    </NavbarTextLinkCta>
  );
}
