import { MenuOnlineOrderingUnavailableButton } from './MenuOnlineOrderingUnavailableButton';
import { MenuOnlineOrderingUnavailableContainer } from './MenuOnlineOrderingUnavailableContainer';
import { MenuOnlineOrderingUnavailableCovered } from './MenuOnlineOrderingUnavailableCovered';
import { MenuOnlineOrderingUnavailableDialog } from './MenuOnlineOrderingUnavailableDialog';
import { MenuOnlineOrderingUnavailableMessage } from './MenuOnlineOrderingUnavailableMessage';

/** Covers the menu of a restaurant that takes no orders: the menu goes into `Covered`, the dialog after it. */
export const MenuOnlineOrderingUnavailable = {
  Covered: MenuOnlineOrderingUnavailableCovered,
  Container: MenuOnlineOrderingUnavailableContainer,
  Dialog: MenuOnlineOrderingUnavailableDialog,
  Message: MenuOnlineOrderingUnavailableMessage,
  Button: MenuOnlineOrderingUnavailableButton,
};
