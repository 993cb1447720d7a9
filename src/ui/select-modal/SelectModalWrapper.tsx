import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { theme, useResponsive } from '@/plinth/theme';

import { Modal } from '../modal/Modal';

type Props = PropsWithChildren<{ title: string; visible: boolean; onRequestClose: () => void }>;

export function SelectModalWrapper({ title, children, ...props }: Props) {
  const paddingBottom = useResponsive().match([theme.spacing[10], theme.spacing[4]]);
  return (
    <Modal {...props} size="small" accessibilityLabel={title}>
      <View style={{ flexShrink: 1, paddingBottom }}>{children}</View>
    </Modal>
  );
}
