/*
 * Lists buttons that each open a dialog, by size, by palette, as a question and as the frame of a
 * route. A button's wrapper owns the open state and hands it to a render function, which passes it
 * on to the dialog together with the callback that closes it. Two local helpers fill the dialogs
 * with the same sample content, so that the examples differ only in the properties under test.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../buttons/Button';
import { Specimens } from '../gallery/Specimens';
import { pictureOf } from '../images/ImageSource';
import { HStack } from '../stacks/HStack';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { Modal, type ModalProps } from './Modal';
import { ModalDialogue, type ModalDialogueProps } from './ModalDialogue';
import { type ModalSize, ModalSizesStyles } from './modalLook';
import { TransparentModal } from './TransparentModal';

export const title = 'Modals';

/**
 * `Object.keys` returns plain strings, hence the cast. A size added to `ModalSizesStyles` gets its
 * examples here without further changes.
 */
const sizes = Object.keys(ModalSizesStyles) as ModalSize[];
const note =
  'Your restaurant has run out of roasted sweet potato. We can leave it out, or put warm wild rice in its place.';

/**
 * `children` is a function, so that each example can place `visible` and `onRequestClose` on the
 * dialog of its choice.
 */
type Opener = { label: string; children: (dialog: { visible: boolean; onRequestClose: () => void }) => ReactNode };

/** A button with the dialog that it opens. */
function Example({ label, children }: Opener) {
  // Each example has its own state, so one can sit inside another's dialog, and closing the inner
  // one leaves the outer one open.
  const [visible, setVisible] = useState(false);
  // The function is called while `visible` is false too: the dialog stays rendered and sees the
  // change, rather than being removed at once.
  return (
    <>
      <Button palette="muted" onPress={() => setVisible(true)}>
        {label}
      </Button>
      {children({ visible, onRequestClose: () => setVisible(false) })}
    </>
  );
}

/**
 * `onRequestClose` is taken out of the properties because the close button and both answers need
 * it as well as the `Modal`.
 */
function Dialog({ onRequestClose, ...props }: ModalProps) {
  // Read without removing it from `props`, so the spread below still hands the palette to the
  // `Modal`.
  const { palette } = props;
  // With these palettes, the caller must set the text's color.
  const light = palette === 'forest' || palette === 'dark-kale' ? { color: COLORS.CREAM } : undefined;
  // With 'forest', `light` is set: the texts are cream, the subhead is left out, the body text
  // gets its own bottom padding and the first answer is 'light'. With 'secondary', `light` is
  // undefined and the palette colors the texts, but that answer is 'light' too. Without a palette,
  // the close button falls back to 'muted' and the answer to 'secondary'.
  return (
    <Modal accessibilityLabel="An ingredient is out" {...props} onRequestClose={onRequestClose}>
      <Modal.CloseBtn palette={palette ?? 'muted'} {...light} width={40} height={40} onPress={onRequestClose} />
      <Modal.Headline palette={palette} style={light}>
        Sweet potato is out
      </Modal.Headline>
      {!light && <Modal.Subhead palette={palette}>Harvest bowl</Modal.Subhead>}
      <Modal.BodyText palette={palette} style={light && [styles.note, light]}>
        {note}
      </Modal.BodyText>
      <Modal.Footer>
        <HStack itemsPerRow={2}>
          <Button palette={light || palette === 'secondary' ? 'light' : 'secondary'} onPress={onRequestClose}>
            Leave it out
          </Button>
          <Button onPress={onRequestClose}>Wild rice</Button>
        </HStack>
      </Modal.Footer>
    </Modal>
  );
}

/**
 * The spread follows `headline` and `body`, so an example can replace either, as the long one does
 * with 20 copies of the note.
 */
function Dialogue({ onRequestClose, ...props }: ModalDialogueProps) {
  return (
    <ModalDialogue headline="Start a new bag?" body={note} {...props} onRequestClose={onRequestClose}>
      <Modal.Footer withoutTopBorder>
        <Button size="large" onPress={onRequestClose}>
          Start over
        </Button>
      </Modal.Footer>
    </ModalDialogue>
  );
}

export default function ModalsGallery() {
  // The palettes are listed by hand, without 'primary', which has the same ground as 'neutral'.
  // For a route's frame, the outer `Modal` is full size and transparent, and the size under test
  // goes to the `TransparentModal` inside it.
  return (
    <>
      <Specimens title="Modal, by size">
        {sizes.map((size) => (
          <Example key={size} label={size}>
            {(dialog) => <Dialog {...dialog} size={size} />}
          </Example>
        ))}
        <Example label="offset 10%">{(dialog) => <Dialog {...dialog} size="large" offset="10%" />}</Example>
        <Example label="with a header">
          {(dialog) => (
            <Modal {...dialog} accessibilityLabel="Pickup time">
              <Modal.Header accessibilityLabel="Close dialog" onClose={dialog.onRequestClose}>
                Pickup time
              </Modal.Header>
              <Modal.BodyText>Today at 12:40</Modal.BodyText>
            </Modal>
          )}
        </Example>
      </Specimens>
      <Specimens title="Modal, by palette">
        {(['neutral', 'secondary', 'lime', 'forest', 'dark-kale'] as const).map((palette) => (
          <Example key={palette} label={palette}>
            {(dialog) => <Dialog {...dialog} palette={palette} />}
          </Example>
        ))}
      </Specimens>
      <Specimens title="Modal dialogue">
        <Example label="a question">{(dialog) => <Dialogue {...dialog} size="small" />}</Example>
        <Example label="with everything">
          {(dialog) => (
            <Dialogue {...dialog} tag="New" subhead="One restaurant at a time" imageSrc={pictureOf('orchard-frost')} />
          )}
        </Example>
        <Example label="long">
          {(dialog) => <Dialogue {...dialog} body={Array.from({ length: 20 }, () => note).join(' ')} />}
        </Example>
        <Example label="one over another">
          {(dialog) => (
            <ModalDialogue {...dialog} headline="Remove the address?" withBottomPadding>
              <Modal.Row>
                <Example label="Ask again">{(inner) => <Dialogue {...inner} size="small" />}</Example>
              </Modal.Row>
            </ModalDialogue>
          )}
        </Example>
      </Specimens>
      <Specimens title="Transparent modal, the frame of a route">
        {sizes.map((size) => (
          <Example key={size} label={size}>
            {(dialog) => (
              <Modal {...dialog} size="full" transparent contentContainerStyle={styles.clear}>
                <TransparentModal size={size} onClose={dialog.onRequestClose}>
                  <View style={styles.page}>
                    <BodyText>Your bag</BodyText>
                    <Button onPress={dialog.onRequestClose}>Continue</Button>
                  </View>
                </TransparentModal>
              </Modal>
            )}
          </Example>
        ))}
      </Specimens>
    </>
  );
}

/**
 * `clear` removes the ground of the outer `Modal` around a route's frame; `note` makes up for the
 * spacing of dialogs with light texts.
 */
const styles = StyleSheet.create({
  note: { paddingBottom: SIZES[6] },
  clear: { backgroundColor: 'transparent' },
  page: { gap: SIZES[4], padding: SIZES[6] },
});
