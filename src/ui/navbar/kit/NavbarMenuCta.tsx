/*
 * Draws the menu link as text, with a separate label for screen readers; the caller decides where
 * a press leads.
 */
import { useIntl } from 'react-intl';

import { messages } from './messages';
import { NavbarTextLinkCta } from './NavbarTextLinkCta';

export function NavbarMenuCta({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <NavbarTextLinkCta testID="nav-bar.menu" aria-label={formatMessage(messages.menuA11y)} onPress={onPress}>
      {formatMessage(messages.menu)}
    </NavbarTextLinkCta>
  );
}
