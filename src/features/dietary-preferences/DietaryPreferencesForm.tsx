import type { useDietaryPreferencesMachine } from '@/domain/dietary-preferences/useDietaryPreferencesMachine';

import { getIconForAllergen } from './kit/getIconForAllergen';
import { MenuDietaryPreferences } from './kit/MenuDietaryPreferences';
import type { useDietaryPreferencesContent } from './kit/useDietaryPreferencesContent';

interface Props {
  machine: ReturnType<typeof useDietaryPreferencesMachine>;
  content: ReturnType<typeof useDietaryPreferencesContent>;
  onConfirm: () => void;
}

/** All that can be avoided, to be ticked and confirmed. Whoever shows it starts the editing. */
export function DietaryPreferencesForm({ machine, content, onConfirm }: Props) {
  const { isAllergensEnabled, pendingRestrictions, isUpdatingRemoteRestrictions } = machine;
  const { Description, ButtonsContainer, Button, ButtonsContainerV2, ButtonV2, SubmitButton, Notices } =
    MenuDietaryPreferences;

  const buttons = machine.sortedRestrictionsNames.map((restriction) => {
    const props = {
      restriction,
      isChecked: pendingRestrictions[restriction] ?? false,
      isLoading: machine.isFetchingCustomerPreferences,
      isDisabled: isUpdatingRemoteRestrictions,
      toggleRestriction: machine.toggleRestriction,
    };
    return isAllergensEnabled ? (
      <ButtonV2 key={restriction} {...props} icon={getIconForAllergen(restriction, content.icons)} />
    ) : (
      <Button key={restriction} {...props} />
    );
  });

  return (
    <>
      <Description>{content.subtitle}</Description>
      {isAllergensEnabled ? (
        <ButtonsContainerV2>{buttons}</ButtonsContainerV2>
      ) : (
        <ButtonsContainer>{buttons}</ButtonsContainer>
      )}
      <SubmitButton
        label={content.confirmCta}
        isLoading={isUpdatingRemoteRestrictions}
        isDisabled={!machine.hasUnsavedPreferences}
        onPress={onConfirm}
      />
      <Notices>{content.disclaimer}</Notices>
    </>
  );
}
