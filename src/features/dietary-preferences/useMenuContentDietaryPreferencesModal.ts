import { useState } from 'react';

export function useMenuContentDietaryPreferencesModal() {
  const [isDietaryPreferencesModalVisible, setIsVisible] = useState(false);
  return {
    isDietaryPreferencesModalVisible,
    showDietaryPreferencesModal: () => setIsVisible(true),
    hideDietaryPreferencesModal: () => setIsVisible(false),
  };
}
