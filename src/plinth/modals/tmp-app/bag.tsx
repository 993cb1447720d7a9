/*
 * A bag screen that opens two kinds of dialog over itself, to try how focus moves between the
 * layers. Two flags hold which dialog is open, and the bag itself closes by going back in the
 * router.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '../../buttons/Button';
import { AnimatedDialog } from '../animated-dialog/AnimatedDialog';
import { AnimatedDialogView } from '../animated-dialog/AnimatedDialogView';
import { FocusScope } from '../focus/FocusScope';
import { ModalDialogue } from '../ModalDialogue';
import { TransparentModal } from '../TransparentModal';
export default function Bag() {
  const [show, setShow] = useState(false);
  const [warn, setWarn] = useState(false);
  return (
    <TransparentModal size="drawer" testID="bag" onClose={() => router.back()}>
      <FocusScope enabled={!show && !warn}>
        <Button onPress={() => router.back()}>Close Bag</Button>
        <Button onPress={() => setShow(true)}>Checkout</Button>
        <Button onPress={() => setWarn(true)}>Warn</Button>
        <ModalDialogue visible={warn} headline="Heads up" onRequestClose={() => setWarn(false)} />
      </FocusScope>
      <AnimatedDialog show={show} dismissModal={() => setShow(false)}>
        {show && (
          <AnimatedDialogView>
            <Button>Pay</Button>
            <Button>Tip</Button>
          </AnimatedDialogView>
        )}
      </AnimatedDialog>
    </TransparentModal>
  );
}
