/*
 * Shows a checkout sheet whose pages lead to one another, and a delayed fade. One state value
 * names the current page; from it follow whether the sheet is open, which page is mounted, how the
 * sheet is styled and whether the screen behind keeps its focus scope. Buttons on the pages only
 * set that value, so moving between pages never closes the sheet.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../buttons/Button';
import { TextField } from '../../fields/TextField';
import { FocusScope } from '../../focus/FocusScope';
import { Specimens } from '../../gallery/Specimens';
import { BodyText, TitleText } from '../../text/texts';
import { COLORS } from '../../theme/colors';
import { SIZES } from '../../theme/sizes';
import { AnimatedDialog } from './AnimatedDialog';
import { AnimatedDialogScrollView, AnimatedDialogScrollViewMounted, AnimatedDialogView } from './AnimatedDialogViews';
import { ANIMATED_DIALOG_ITEM_PADDING_STYLE } from './dialogAnimation';
import { FadeIn } from './FadeIn';

export const title = 'Animated dialog';

const body = [ANIMATED_DIALOG_ITEM_PADDING_STYLE, { gap: SIZES[4] }];
const times = ['12:10', '12:20', '12:30', '12:40', '12:50', '1:00', '1:10', '1:20', '1:30', '1:40', '1:50', '2:00'];

export default function AnimatedDialogGallery() {
  // Undefined means closed. Opening starts at 'checkout'; 'time' and 'payment' return there, and
  // 'playback' ends with `close`.
  const [page, setPage] = useState<'time' | 'payment' | 'checkout' | 'playback'>();
  const close = () => setPage(undefined);
  // The payment page is rendered whatever the value is, so a typed card number survives a visit to
  // another page; the others mount only while they are current. After `close`, no conditional page
  // is left and the payment form is folded, so the content loses its height and the sheet slides
  // out.
  return (
    <View style={styles.screen}>
      <FocusScope enabled={!page} style={styles.body}>
        <Specimens title="A sheet with pages">
          <Button onPress={() => setPage('checkout')}>Continue to checkout</Button>
        </Specimens>
        <Specimens title="Fade in">
          <FadeIn delay={1000}>
            <BodyText>Ready at 12:40</BodyText>
          </FadeIn>
        </Specimens>
      </FocusScope>
      <AnimatedDialog
        show={page !== undefined}
        accessibilityLabel="Checkout"
        dismissModal={close}
        style={page === 'playback' && styles.filling}
        backgroundStyle={page === 'playback' && styles.square}
      >
        {page === 'time' && (
          <AnimatedDialogScrollView contentContainerStyle={body}>
            {times.map((time) => (
              <Button key={time} palette="muted" onPress={() => setPage('checkout')}>
                {time}
              </Button>
            ))}
          </AnimatedDialogScrollView>
        )}
        <AnimatedDialogScrollViewMounted show lockFocus={page === 'payment'}>
          <View style={page === 'payment' ? body : styles.folded}>
            <TextField label="Card number" />
            <Button onPress={() => setPage('checkout')}>Use this card</Button>
          </View>
        </AnimatedDialogScrollViewMounted>
        {page === 'checkout' && (
          <AnimatedDialogView style={body}>
            <TitleText size={5}>Checkout</TitleText>
            <Button palette="muted" onPress={() => setPage('time')}>
              Change the time
            </Button>
            <Button palette="muted" onPress={() => setPage('payment')}>
              Change the payment
            </Button>
            <Button onPress={() => setPage('playback')}>Place order</Button>
          </AnimatedDialogView>
        )}
        {page === 'playback' && (
          <AnimatedDialogView style={[body, styles.playback]}>
            <TitleText size={5}>Your order</TitleText>
            <Button palette="muted" onPress={close}>
              Go back
            </Button>
          </AnimatedDialogView>
        )}
      </AnimatedDialog>
    </View>
  );
}

/**
 * `filling` and `square` let the 'playback' page take the whole screen: they override the sheet's
 * upper margin and its round corners, which works because the sheet applies the caller's styles
 * after its own. `folded` takes the payment form out of the layout without unmounting it, so it
 * adds no height to the other pages.
 */
const styles = StyleSheet.create({
  screen: { height: 640, overflow: 'hidden', backgroundColor: COLORS.LINEN },
  body: { gap: SIZES[6], padding: SIZES[4] },
  filling: { flexGrow: 1, marginTop: 0 },
  square: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  playback: { flexGrow: 1, justifyContent: 'space-between' },
  folded: { display: 'none' },
});
