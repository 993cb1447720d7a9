import { MenuContentError } from './MenuContentError';
import { MenuContentLoading } from './MenuContentLoading';
import { MenuContentReady } from './MenuContentReady';

/** The three states of a menu screen. */
export const MenuContent = { Loading: MenuContentLoading, Error: MenuContentError, Ready: MenuContentReady };
