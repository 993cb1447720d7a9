import { useState } from 'react';
import { ScrollView } from 'react-native';
import { useDietaryPreferencesMachine } from '@/domain/dietary-preferences/useDietaryPreferencesMachine';
import { useDietaryPreferencesState } from '@/domain/dietary-preferences/useDietaryPreferencesState';
import { useDietaryRestrictions } from '@/domain/dietary-preferences/useDietaryRestrictions';
import { useIsLoggedIn } from '@/domain/session/useIsLoggedIn';
import { useSendLoginToAuthMachine } from '@/domain/session/useSendLoginToAuthMachine';
import { useSendLogoutToAuthMachine } from '@/domain/session/useSendLogoutToAuthMachine';
import { Button } from '@/plinth/buttons';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { DietaryPreferencesForm } from '../DietaryPreferencesForm';
import { MenuDietaryPreferences } from '../kit/MenuDietaryPreferences';
import { useDietaryPreferencesContent } from '../kit/useDietaryPreferencesContent';
import { MenuContentDietaryPreferencesModal } from '../MenuContentDietaryPreferencesModal';
import { useMenuContentDietaryPreferencesModal } from '../useMenuContentDietaryPreferencesModal';

const dish = {
  allergenProperties: [{ name: 'PEANUTS' }, { name: 'MILK' }, { name: 'EGGS' }],
  dietaryProperties: [{ name: 'NUTS' }, { name: 'DAIRY' }],
};

export default function Page() {
  const modal = useMenuContentDietaryPreferencesModal();
  const { hasOpenedDietaryPreferences, setHasOpenedDietaryPreferencesState } = useDietaryPreferencesState();
  const machine = useDietaryPreferencesMachine({ referrer: 'Menu' });
  const content = useDietaryPreferencesContent();
  const warn = useDietaryRestrictions(machine);
  const [old, setOld] = useState(false);
  const logIn = useSendLoginToAuthMachine();
  const logOut = useSendLogoutToAuthMachine();
  return (
    <ScrollView
      style={{ flex: 1, backgroundColor: theme.colors.APP_BACKGROUND }}
      contentContainerStyle={{ padding: 16, gap: 24 }}
    >
      <MenuDietaryPreferences.Toggle onPress={modal.showDietaryPreferencesModal} />
      <BodyText>
        {`Dish: ${warn(dish) ?? 'no warning'}; opened ${hasOpenedDietaryPreferences}; ${useIsLoggedIn() ? 'June' : 'guest'}`}
      </BodyText>
      <Button onPress={() => logIn({})}>Log in</Button>
      <Button onPress={() => logOut()}>Log out</Button>
      <Button onPress={() => setOld(true)}>Old kit</Button>
      {old && (
        <MenuDietaryPreferences.Container>
          <DietaryPreferencesForm
            machine={{
              ...machine,
              isAllergensEnabled: false,
              sortedRestrictionsNames: ['DAIRY', 'FISH', 'GLUTEN', 'MEAT', 'NUTS', 'SOY'],
              pendingRestrictions: { NUTS: true },
            }}
            content={content}
            onConfirm={() => {}}
          />
          <DietaryPreferencesForm
            machine={{ ...machine, isFetchingCustomerPreferences: true, isUpdatingRemoteRestrictions: true }}
            content={content}
            onConfirm={() => {}}
          />
        </MenuDietaryPreferences.Container>
      )}
      <MenuContentDietaryPreferencesModal
        isVisible={modal.isDietaryPreferencesModalVisible}
        onClose={() => {
          modal.hideDietaryPreferencesModal();
          setHasOpenedDietaryPreferencesState();
        }}
      />
    </ScrollView>
  );
}
