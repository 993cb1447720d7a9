import { useState } from 'react';

export function useMenuContentMoreInfoModal() {
  const [isMoreInfoModalVisible, setIsMoreInfoModalVisible] = useState(false);
  return {
    isMoreInfoModalVisible,
    showMoreInfoModal: () => setIsMoreInfoModalVisible(true),
    hideMoreInfoModal: () => setIsMoreInfoModalVisible(false),
  };
}
