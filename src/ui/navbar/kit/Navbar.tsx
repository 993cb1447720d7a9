/*
 * Draws the parts of the top bar and gathers them in one object, which can stand above the parts
 * because function declarations are hoisted. Data and press handlers come in as props; labels come
 * from the messages, and the width decides how Home and Loyalty look. Text links go through
 * NavbarTextLinkCta to NavbarCta, icon links go there directly, and both draw their content in a
 * function that receives the hover state. The main container lays out left side, middle and right
 * side in a row.
 */
import type { PropsWithChildren } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { webOnlyStyles } from '@/device/platform/platform';
import { Button } from '@/plinth/buttons';
import { Container } from '@/plinth/container';
import { Icon, type IconName } from '@/plinth/icons';
import { OstrelLogoSvg } from '@/plinth/loading';
import { useKeptInView } from '@/plinth/notices';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { NAVBAR_HEADER_HEIGHT } from '../barHeights';
import { NavbarCta, type NavbarCtaProps } from './NavbarCta';

/**
 * The ids are the keys to the translations; the default text is used where a translation is
 * missing. The placeholder {points} must keep the name that NavbarLoyaltyCta passes. The labels
 * with "Header |" are the accessible names by which the tests find the buttons.
 */
export const messages = {
  gift: { id: 'pxnExI', defaultMessage: 'Gift' },
  giftA11y: { id: '+9Tz8T', defaultMessage: 'Header | Gift' },
  loyalty: { id: 'C5ntgI', defaultMessage: 'Rewards' },
  loyaltyWithPoints: { id: 'GIKZ2d', defaultMessage: 'Rewards • {points} points' },
  loyaltyA11y: { id: '0z3Mfu', defaultMessage: 'Header | Loyalty' },
  menu: { id: 'RVt9xS', defaultMessage: 'Menu' },
  menuA11y: { id: 'sBzhLo', defaultMessage: 'Header | Menu' },
  homeA11y: { id: 'DGGJMJ', defaultMessage: 'Header | Home' },
  order: { id: '3+AKkx', defaultMessage: 'Order' },
  orderA11y: { id: 'Ai/aSh', defaultMessage: 'Header | Order' },
  bagA11y: { id: '9WCIkL', defaultMessage: 'Header | Bag' },
  accountA11y: { id: 'iuCBAR', defaultMessage: 'Header | Account' },
} as const;

/** The parts of a navigation bar. They only render, and know neither routes nor events. */
export const Navbar = {
  Containers: { Main: NavbarMainContent, Left: NavbarLeftContent, Right: NavbarRightContent },
  Home: NavbarHomeCta,
  Gift: NavbarGiftCta,
  Loyalty: NavbarLoyaltyCta,
  Menu: NavbarMenuCta,
  Order: NavbarOrderCta,
  Bag: NavbarBagCta,
  Account: NavbarAccountCta,
};

export function NavbarMenuCta({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <NavbarTextLinkCta testID="nav-bar.menu" aria-label={formatMessage(messages.menuA11y)} onPress={onPress}>
      {formatMessage(messages.menu)}
    </NavbarTextLinkCta>
  );
}

export function NavbarGiftCta({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <NavbarTextLinkCta testID="nav-bar.gift" aria-label={formatMessage(messages.giftA11y)} onPress={onPress}>
      {formatMessage(messages.gift)}
    </NavbarTextLinkCta>
  );
}

/**
 * Both icons have the same size, so hovering doesn't shift the bar.
 */
export function NavbarAccountCta({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <NavbarCta testID="nav-bar.account" aria-label={formatMessage(messages.accountA11y)} onPress={onPress}>
      {({ hovered }) => <Icon name={hovered ? 'IconAccountHover' : 'IconAccount'} width={24} height={24} />}
    </NavbarCta>
  );
}

const { KALE } = theme.colors;

/**
 * From MD up there is room for the full logo; below that the 48 px icon stands in. The content is
 * a function only because NavbarCta requires one: hovering changes nothing here.
 */
export function NavbarHomeCta({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  const { isMD } = useResponsive().minWidth;
  return (
    <NavbarCta testID="nav-bar.home" aria-label={formatMessage(messages.homeA11y)} onPress={onPress}>
      {() => (isMD ? <OstrelLogoSvg color={KALE} /> : <Icon name="IconOstrel" width={48} height={48} color={KALE} />)}
    </NavbarCta>
  );
}

type Props = {
  /**
   * Undefined means not known yet. Zero is a real value and is drawn as "0 points".
   */
  points: number | undefined;
  /** Keeps the room for the points free, so that the next link stays in its place when they come. */
  isRoomy?: boolean;
  onPress: () => void;
};

/** The link to the customer's points. It shows no number until the points are known. */
export function NavbarLoyaltyCta({ points, isRoomy = false, onPress }: Props) {
  // formatNumber groups the digits for the locale before the text goes into the message: 1234
  // becomes "1,234" in English.
  const { formatMessage, formatNumber } = useIntl();
  const { isMD } = useResponsive().minWidth;
  // Below MD the points are never drawn, so no room is held for them there.
  return (
    <View style={isRoomy && isMD && styles.roomForPoints}>
      <NavbarTextLinkCta testID="nav-bar.loyalty" aria-label={formatMessage(messages.loyaltyA11y)} onPress={onPress}>
        {isMD && points !== undefined
          ? formatMessage(messages.loyaltyWithPoints, { points: formatNumber(points) })
          : formatMessage(messages.loyalty)}
      </NavbarTextLinkCta>
    </View>
  );
}

/**
 * Uses a button instead of NavbarCta, so it has no enlarged touch area from there. The minimum
 * width lets longer translations widen it.
 */
export function NavbarOrderCta({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <Button
      testID="nav-bar.order"
      aria-label={formatMessage(messages.orderA11y)}
      palette="secondary"
      size="small"
      style={styles.box}
      onPress={onPress}
    >
      {formatMessage(messages.order)}
    </Button>
  );
}

/** The left side. Both sides have the same width, so that the content between them is in the middle. */
export function NavbarLeftContent({ children }: PropsWithChildren) {
  // The selector's props come before the style, so they can't replace the layout of the side.
  const { props } = useA11ySelector(A11Y_SELECTORS.NAVBAR.LEFT_CONTAINER);
  return (
    <View {...props} style={[styles.side, styles.left]}>
      {children}
    </View>
  );
}

/**
 * Aligns its items to the outer end, so that spare room lies towards the middle of the bar.
 */
export function NavbarRightContent({ children }: PropsWithChildren) {
  const { props } = useA11ySelector(A11Y_SELECTORS.NAVBAR.RIGHT_CONTAINER);
  return (
    <View {...props} style={[styles.side, styles.right]}>
      {children}
    </View>
  );
}

/** The bar itself, over the whole width. */
export function NavbarMainContent({ children, style, ...props }: ViewProps) {
  const bar = useKeptInView();
  // The order of the props matters: a caller can replace the role, but not the test ID. The
  // caller's style is merged last, so it wins over the bar's own values.
  return (
    <View ref={bar} role="navigation" {...props} testID="nav-bar" style={[styles.bar, style]}>
      <Container customSpacing={theme.spacing[10]} style={styles.content}>
        {children}
      </Container>
    </View>
  );
}

/**
 * Hovering takes precedence over the fill, so a bag with things in it also shows the hover icon.
 * An undefined hover state counts as false.
 */
function getIcon(isFilled: boolean, isHovered = false): IconName {
  if (isHovered) return 'IconBagHover';
  return isFilled ? 'IconBagFillLime' : 'IconBagStroke';
}

export function NavbarBagCta({ count, onPress }: { count: number; onPress: () => void }) {
  const { formatMessage } = useIntl();
  // A boolean, not the count itself, guards the badge: with "count &&" an empty bag would render a
  // bare 0 outside a text element. A count of 9 shows "9", 10 shows "9+", and 0 shows no badge.
  const isFilled = count > 0;
  return (
    <NavbarCta testID="nav-bar.bag" aria-label={formatMessage(messages.bagA11y)} onPress={onPress}>
      {({ hovered }) => (
        <View>
          <Icon name={getIcon(isFilled, hovered)} width={24} height={24} />
          {isFilled && (
            <View style={styles.badge}>
              <BodyText size={5} style={styles.count}>
                {count > 9 ? '9+' : count}
              </BodyText>
            </View>
          )}
        </View>
      )}
    </NavbarCta>
  );
}

/**
 * Passes the test ID, label and handler on unchanged, and underlines the text while hovered. The
 * limit of one line cuts long text off, because the bar's height is fixed.
 */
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

/**
 * Limited to the web, as React Native has no such text style. The constant may stand below its
 * use, since it is read only at render.
 */
const underlineOffset = webOnlyStyles({ textUnderlineOffset: 4 });

/**
 * Equal flex on both sides centres the middle: leaving gaps aside, a row of 1000 px with a logo of
 * 100 px gives each side 450 px. The badge is positioned absolutely, so that it lies over the icon
 * without changing its size.
 */
const styles = StyleSheet.create({
  box: { minWidth: 120 },
  // The width of "Rewards • 1,240 points".
  roomForPoints: { minWidth: 160, alignItems: 'flex-start' },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  left: { gap: theme.spacing[10] },
  right: { justifyContent: 'flex-end', gap: theme.spacing[6] },
  bar: {
    width: '100%',
    height: NAVBAR_HEADER_HEIGHT,
    backgroundColor: theme.colors.CREAM,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.DARK_KALE,
  },
  content: {
    height: NAVBAR_HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.spacing[4],
  },
  badge: { position: 'absolute', left: 0, right: 0, bottom: 1, alignItems: 'center' },
  count: {
    color: theme.colors.DARK_KALE,
    // Where a browser darkens pages by itself, the number would turn white, and the bag below it stay lime.
    ...webOnlyStyles({ colorScheme: 'only light' }),
  },
});
