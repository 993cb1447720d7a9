/*
 * Shows the whole PIN prompt in the gallery, with a button that opens it. The component here owns
 * the typed code and the refusal, and the keys change them through its handlers. Confirm refuses
 * every code, so that the shake can be seen.
 */
import { useState } from 'react';

import { Button } from '../../buttons/Button';
import { Specimens } from '../../gallery/Specimens';
import {
  PinPromptConfirmButton,
  PinPromptKeypadActionButton,
  PinPromptKeypadButtonIcon,
  PinPromptKeypadContainer,
  PinPromptKeypadValueButton,
} from './PinPromptKeypad';
import { PinPromptHeading, PinPromptInputDisplay, PinPromptModal, usePinPromptModal } from './PinPromptModal';

export const title = 'PIN prompt';

const LENGTH = 4;

export default function PinPromptGallery() {
  const { showPinPromptModal, hidePinPromptModal, isPinPromptModalVisible } = usePinPromptModal();
  const [value, setValue] = useState('');
  const [isInvalid, setIsInvalid] = useState(false);
  // Typing takes back the refusal, so the next Confirm can shake the row again. The cut comes
  // after the new digit is added: '1234' and '5' give '12345', which becomes '1234', so a fifth
  // digit is ignored. The updater form counts each of two quick presses, even before a new render.
  const type = (digit: string) => {
    setIsInvalid(false);
    setValue((typed) => (typed + digit).slice(0, LENGTH));
  };
  return (
    <Specimens title="Any code is wrong">
      <Button onPress={showPinPromptModal}>Unlock</Button>
      <PinPromptModal
        visible={isPinPromptModalVisible}
        accessibilityLabel="Enter the code"
        onRequestClose={hidePinPromptModal}
      >
        <PinPromptHeading>Enter the code</PinPromptHeading>
        <PinPromptInputDisplay value={value} maxLength={LENGTH} isInvalid={isInvalid} />
        <PinPromptKeypadContainer>
          {[...'123456789'].map((digit) => (
            <PinPromptKeypadValueButton key={digit} value={digit} onPress={type} />
          ))}
          <PinPromptKeypadActionButton palette="caution" accessibilityLabel="Clear" onPress={() => setValue('')}>
            <PinPromptKeypadButtonIcon name="IconClose" palette="light" />
          </PinPromptKeypadActionButton>
          <PinPromptKeypadValueButton value="0" onPress={type} />
          <PinPromptKeypadActionButton
            palette="dark"
            accessibilityLabel="Delete the last digit"
            onPress={() => setValue(value.slice(0, -1))}
          >
            <PinPromptKeypadButtonIcon name="IconArrowLeft" palette="light" />
          </PinPromptKeypadActionButton>
        </PinPromptKeypadContainer>
        <PinPromptConfirmButton onPress={() => setIsInvalid(true)}>Confirm</PinPromptConfirmButton>
      </PinPromptModal>
    </Specimens>
  );
}
