/*
 * Draws a text link on top of NavbarCta, which reports the hover state that switches the
 * underline; text too long for one line is cut off.
 */
import { webOnlyStyles } from '@/device/platform/webOnlyStyles';
import { BodyText } from '@/plinth/text';

import { NavbarCta, type NavbarCtaProps } from './NavbarCta';

export function NavbarTextLinkCta({ children, ...props }: NavbarCtaProps & { children: string }) {
  return (
    <NavbarCta {...props}>
      {({ hovered }) => (
        <BodyText sizeMatch={['16']} underline={hovered} numberOfLines={1} style={underlineOffset}>
          {children}
        </BodyText>
      )}
    </NavbarCta>
  );
}

const underlineOffset = webOnlyStyles({ textUnderlineOffset: 4 });
