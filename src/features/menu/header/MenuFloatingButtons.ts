import { MenuFloatingButtonsBagButton } from './MenuFloatingButtonsBagButton';

/** What floats over a menu on a phone. */
export const MenuFloatingButtons = { Bag: MenuFloatingButtonsBagButton };
