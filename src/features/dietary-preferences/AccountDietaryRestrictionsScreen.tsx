/*
 * Shows the dietary form in the account area and ties the editing to the screen's focus. With
 * focus, the editing starts once the machine is idle; losing focus or unmounting cancels what is
 * still pending. Both effects work before the texts have arrived, since only the output waits for
 * those.
 */
import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useDietaryPreferencesMachine } from '@/domain/dietary-preferences/useDietaryPreferencesMachine';
import { AccountScreenContainer, AccountScreenSection, AccountScreenTitle } from '@/features/account/AccountPage';
import { LoadingPlaceholder } from '@/plinth/loading';

import { DietaryPreferencesForm, useDietaryPreferencesContent } from './DietaryPreferencesForm';
import { MenuDietaryPreferences } from './kit/MenuDietaryPreferences';

/** The screen on which customers choose what they avoid. */
export function AccountDietaryRestrictionsScreen() {
  return (
    <AccountScreenContainer
      screen="dietary-restrictions"
      {...useA11ySelector(A11Y_SELECTORS.ACCOUNT.DIETARY_RESTRICTIONS.CONTAINER).props}
    >
      <DietaryRestrictions />
    </AccountScreenContainer>
  );
}

function DietaryRestrictions() {
  const content = useDietaryPreferencesContent();
  const machine = useDietaryPreferencesMachine({ referrer: 'AccountDietaryRestrictions' });
  const { isIdle } = machine;
  const isFocused = useIsFocused();

  // An effect event calls the latest machine without being a dependency, so a new machine object
  // on a render doesn't run the effect again.
  const startEditing = useEffectEvent(() => machine.start({ stayActiveAfterConfirm: true }));
  useEffect(() => {
    if (isFocused && isIdle) startEditing();
  }, [isFocused, isIdle]);

  // Unconfirmed changes are dropped when the customer leaves, also when another screen has started the editing.
  const dropChanges = useEffectEvent(() => machine.cancelChanges());
  // isIdle stays out of the dependencies. Were it there, starting the editing would run this
  // cleanup and cancel at once what had just begun.
  useEffect(() => {
    if (isFocused) return () => dropChanges();
  }, [isFocused]);

  if (content.isLoading) return <LoadingPlaceholder rows={5} columnWidth={400} rowHeight={60} palette="cream" />;
  return (
    <>
      <AccountScreenTitle title={content.title} />
      <AccountScreenSection>
        <MenuDietaryPreferences.Container withoutHorizontalSpacing>
          <DietaryPreferencesForm machine={machine} content={content} onConfirm={() => machine.confirmChanges()} />
        </MenuDietaryPreferences.Container>
      </AccountScreenSection>
    </>
  );
}
