/*
 * Offers the dietary form in a dialog and provides a small hook for the dialog's visibility.
 * Opening starts the editing as soon as the machine is idle, and closing cancels what is pending.
 * The hooks for texts and preferences also run while the dialog is hidden, so loading needn't wait
 * for the first opening.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useDietaryPreferencesMachine } from '@/domain/dietary-preferences/useDietaryPreferencesMachine';
import { getIosModalPresentationConfig } from '@/plinth/modals';
import { theme, useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

import { DietaryPreferencesForm, useDietaryPreferencesContent } from './DietaryPreferencesForm';
import { MenuDietaryPreferences } from './kit/MenuDietaryPreferences';

interface Props {
  isVisible: boolean;
  onClose: () => void;
}

export function MenuContentDietaryPreferencesModal({ isVisible, onClose }: Props) {
  const { match } = useResponsive();
  const content = useDietaryPreferencesContent();
  const machine = useDietaryPreferencesMachine({ referrer: 'Menu' });
  const { isIdle } = machine;

  const startEditing = useEffectEvent(() => machine.start());
  // isIdle is a dependency so that a dialog opened while the machine is busy starts the editing
  // later, once the machine is idle.
  useEffect(() => {
    if (isVisible && isIdle) startEditing();
  }, [isVisible, isIdle]);

  // However the dialog closes, changes that the customer hasn't confirmed are dropped.
  const dropChanges = useEffectEvent(() => machine.cancelChanges());
  useEffect(() => {
    if (isVisible) return () => dropChanges();
  }, [isVisible]);

  // Confirming has to come first, because closing runs the cleanup above, which cancels. That
  // cleanup follows a confirmation too, so cancelChanges must leave confirmed choices alone.
  const confirm = () => {
    machine.confirmChanges();
    onClose();
  };

  return (
    <Modal
      visible={isVisible}
      size={match(['full', 'medium'])}
      fitHeight
      accessibilityLabel={content.title}
      {...getIosModalPresentationConfig()}
      onRequestClose={onClose}
    >
      <ScrollView>
        <SafeAreaView edges={['top']}>
          <MenuDietaryPreferences.Container style={styles.content}>
            <MenuDietaryPreferences.ModalHeader>
              <MenuDietaryPreferences.ModalCloseButton onPress={onClose} />
            </MenuDietaryPreferences.ModalHeader>
            <MenuDietaryPreferences.Heading>{content.title}</MenuDietaryPreferences.Heading>
            <DietaryPreferencesForm machine={machine} content={content} onConfirm={confirm} />
          </MenuDietaryPreferences.Container>
        </SafeAreaView>
      </ScrollView>
    </Modal>
  );
}

/**
 * Each call has a visibility of its own, so the button that opens the dialog and the dialog itself
 * must be given the results of the same call.
 */
export function useMenuContentDietaryPreferencesModal() {
  const [isDietaryPreferencesModalVisible, setIsVisible] = useState(false);
  return {
    isDietaryPreferencesModalVisible,
    showDietaryPreferencesModal: () => setIsVisible(true),
    hideDietaryPreferencesModal: () => setIsVisible(false),
  };
}

const styles = StyleSheet.create({ content: { paddingTop: theme.spacing[4], paddingBottom: theme.spacing[8] } });
