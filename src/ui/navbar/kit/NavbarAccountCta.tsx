/*
 * Draws the account link, whose icon changes on hover but keeps its size of 24 px, so that the
 * neighbours stay in place.
 */
import { useIntl } from 'react-intl';

import { Icon } from '@/plinth/icons';

import { messages } from './messages';
import { NavbarCta } from './NavbarCta';

export function NavbarAccountCta({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <NavbarCta testID="nav-bar.account" aria-label={formatMessage(messages.accountA11y)} onPress={onPress}>
      {({ hovered }) => <Icon name={hovered ? 'IconAccountHover' : 'IconAccount'} width={24} height={24} />}
    </NavbarCta>
  );
}
