import { MenuDietaryPreferencesButton } from './MenuDietaryPreferencesButton';
import { MenuDietaryPreferencesButtonsContainer } from './MenuDietaryPreferencesButtonsContainer';
import { MenuDietaryPreferencesButtonsContainerV2 } from './MenuDietaryPreferencesButtonsContainerV2';
import { MenuDietaryPreferencesButtonV2 } from './MenuDietaryPreferencesButtonV2';
import { MenuDietaryPreferencesContainer } from './MenuDietaryPreferencesContainer';
import { MenuDietaryPreferencesDescription } from './MenuDietaryPreferencesDescription';
import { MenuDietaryPreferencesHeading } from './MenuDietaryPreferencesHeading';
import { MenuDietaryPreferencesModalCloseButton } from './MenuDietaryPreferencesModalCloseButton';
import { MenuDietaryPreferencesModalHeader } from './MenuDietaryPreferencesModalHeader';
import { MenuDietaryPreferencesNotices } from './MenuDietaryPreferencesNotices';
import { MenuDietaryPreferencesSubmitButton } from './MenuDietaryPreferencesSubmitButton';
import { MenuDietaryPreferencesToggle } from './MenuDietaryPreferencesToggle';

/** What the menu's dialog and the account's screen are made of. The second generation is that of the allergens. */
export const MenuDietaryPreferences = {
  Toggle: MenuDietaryPreferencesToggle,
  Container: MenuDietaryPreferencesContainer,
  Heading: MenuDietaryPreferencesHeading,
  Description: MenuDietaryPreferencesDescription,
  ButtonsContainer: MenuDietaryPreferencesButtonsContainer,
  ButtonsContainerV2: MenuDietaryPreferencesButtonsContainerV2,
  Button: MenuDietaryPreferencesButton,
  ButtonV2: MenuDietaryPreferencesButtonV2,
  Notices: MenuDietaryPreferencesNotices,
  SubmitButton: MenuDietaryPreferencesSubmitButton,
  ModalCloseButton: MenuDietaryPreferencesModalCloseButton,
  ModalHeader: MenuDietaryPreferencesModalHeader,
};
