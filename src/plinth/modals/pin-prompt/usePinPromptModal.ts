import { useState } from 'react';

export function usePinPromptModal() {
  const [isPinPromptModalVisible, setIsVisible] = useState(false);
  // The same two for the life of the component that asks for the code.
  const [operations] = useState(() => ({
    showPinPromptModal: () => setIsVisible(true),
    hidePinPromptModal: () => setIsVisible(false),
  }));
  return { ...operations, isPinPromptModalVisible };
}
