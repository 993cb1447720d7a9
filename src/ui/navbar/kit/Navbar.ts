import { NavbarAccountCta } from './NavbarAccountCta';
import { NavbarBagCta } from './NavbarBagCta';
import { NavbarGiftCta } from './NavbarGiftCta';
import { NavbarHomeCta } from './NavbarHomeCta';
import { NavbarLoyaltyCta } from './NavbarLoyaltyCta';
import { NavbarMainContent } from './NavbarMainContent';
import { NavbarMenuCta } from './NavbarMenuCta';
import { NavbarOrderCta } from './NavbarOrderCta';
import { NavbarLeftContent, NavbarRightContent } from './NavbarSideContent';

/** What a navigation bar is made of. These parts draw; they know neither routes nor events. */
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
