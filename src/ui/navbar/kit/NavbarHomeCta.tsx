/*
 * Draws the home link as the full logo from MD up and as a 48 px icon below, and ignores the hover
 * state that NavbarCta offers to its content.
 */
import { useIntl } from 'react-intl';

import { Icon } from '@/plinth/icons';
import { OstrelLogoSvg } from '@/plinth/loading';
import { theme, useResponsive } from '@/plinth/theme';

import { messages } from './messages';
import { NavbarCta } from './NavbarCta';

const { KALE } = theme.colors;

export function NavbarHomeCta({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  const { isMD } = useResponsive().minWidth;
  return (
    <NavbarCta testID="nav-bar.home" aria-label={formatMessage(messages.homeA11y)} onPress={onPress}>
      {() => (isMD ? <OstrelLogoSvg color={KALE} /> : <Icon name="IconOstrel" width={48} height={48} color={KALE} />)}
    </NavbarCta>
  );
}
