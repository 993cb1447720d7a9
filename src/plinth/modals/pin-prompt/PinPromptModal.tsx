import { StyleSheet } from 'react-native';

import { IconLink } from '../../icons/IconLink';
import { SIZES } from '../../theme/sizes';
import { imageButtonRole } from '../imageButtonRole';
import { Modal, type ModalProps } from '../Modal';

/** A small dialog for a keypad. */
export function PinPromptModal({ children, ...props }: ModalProps) {
  return (
    <Modal size="small" animationType="none" fitHeight {...props}>
      <IconLink
        name="IconClose"
        palette="muted"
        width={SIZES[12]}
        height={SIZES[12]}
        iconSize={SIZES[10]}
        {...imageButtonRole}
        accessibilityLabel="Close dialog"
        onPress={() => props.onRequestClose?.()}
        style={styles.close}
      />
      {children}
    </Modal>
  );
}

const styles = StyleSheet.create({ close: { position: 'absolute', top: SIZES[3], right: SIZES[3], zIndex: 1 } });
