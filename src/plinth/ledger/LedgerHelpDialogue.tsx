/*
 * Wraps a label in a button that opens a dialog with its explanation. A single boolean holds
 * whether the dialog is shown, and the label, the footer's button and the dialog's own close
 * request all flip it through the same function.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { Button } from '../buttons/Button';
import { Modal } from '../modals/Modal';
import { ModalDialogue } from '../modals/ModalDialogue';
import { focusRing } from '../theme/focusRing';
import { getTouchReach } from '../theme/getTouchReach';

type LedgerHelpDialogueProps = {
  headline: string;
  body: string;
  /**
   * Read by the screen reader as the button's name, in place of the text in `children`.
   */
  toggleLabel: string;
  dismissLabel: string;
  children: ReactNode;
};

/**
 * Only goes into `getTouchReach`; it doesn't set the line height of the text in `children`.
 */
const LINE_HEIGHT = 18;

/** Makes its children a button that explains itself in a dialog. */
export function LedgerHelpDialogue({ headline, body, toggleLabel, dismissLabel, children }: LedgerHelpDialogueProps) {
  const [isShown, setIsShown] = useState(false);
  // The same function opens and closes, so it must not run twice for one press: the second run,
  // after a render, would undo the first.
  const toggle = () => setIsShown(!isShown);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={toggleLabel}
        onPress={toggle}
        style={({ pressed }) => [styles.toggle, getTouchReach(LINE_HEIGHT), pressed && styles.pressed]}
      >
        {children}
      </Pressable>
      <ModalDialogue visible={isShown} size="medium" headline={headline} body={body} onRequestClose={toggle}>
        <Modal.Footer withoutTopBorder>
          <Button size="large" onPress={toggle}>
            {dismissLabel}
          </Button>
        </Modal.Footer>
      </ModalDialogue>
    </>
  );
}

const styles = StyleSheet.create({ toggle: { flexGrow: 1, flexShrink: 1, ...focusRing }, pressed: { opacity: 0.6 } });
