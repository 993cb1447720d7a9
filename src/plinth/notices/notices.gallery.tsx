/*
 * Draws the gallery page for notices. The first specimen is live: its buttons push sample banners
 * into a provider of its own, and the stack laid over them shows the result. The others are
 * static, one for each banner palette and one for each pair of alert palette and size, read from
 * the style records so that a new palette appears by itself.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../buttons/Button';
import { Specimen, Specimens } from '../gallery/Specimens';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { Alert, paletteStyles, sizeStyles } from './Alert';
import { FixedNoticeBanner } from './FixedNoticeBanner';
import { NoticeBannersStack } from './NoticeBannersStack';
import {
  type NoticeBannerEntry,
  NoticeBannersStackProvider,
  useNoticeBannersStackContext,
} from './NoticeBannersStackProvider';
import { noticeBannerPalettes } from './noticeBannerStyles';

export const title = 'Notices';

/**
 * Only the neutral sample has an id. As the buttons push with the duplicate check on, it can be in
 * the stack once, while the others can pile up and raise the number of waiting banners.
 */
const banners: readonly NoticeBannerEntry[] = [
  { palette: 'success', text: 'The promo code is in your bag: $3.00 off.', highlights: ['$3.00 off'] },
  { palette: 'caution', text: 'The payment did not go through. Try again or choose another card.' },
  { palette: 'neutral', text: 'Your order runs late by about 10 minutes.', autoHideTimeout: 'never', id: 'late' },
  { palette: 'cream', text: 'Copied', autoHideTimeout: 1800 },
];

/**
 * Has to be drawn inside a provider, or the hook throws. The stack comes last and fills the box,
 * so it lies over the buttons, and `box-none` lets presses through to them where no banner is.
 */
function Screen() {
  const { push, clear } = useNoticeBannersStackContext();
  return (
    <View style={styles.screen}>
      <View style={styles.buttons}>
        {banners.map((banner) => (
          <Button key={banner.text} size="small" palette="muted" onPress={() => push(banner, true)}>
            {banner.palette}
          </Button>
        ))}
        <Button size="small" palette="outline" onPress={clear}>
          Clear
        </Button>
      </View>
      <NoticeBannersStack pointerEvents="box-none" style={StyleSheet.absoluteFill} />
    </View>
  );
}

/**
 * `Object.keys` gives plain strings. The cast is right only for records without keys beyond their
 * type, such as these style records.
 */
const keysOf = <Key extends string>(record: Readonly<Record<Key, unknown>>) => Object.keys(record) as Key[];

export default function NoticesGallery() {
  return (
    <>
      <Specimens title="Banners">
        <Specimen label="the newest, and how many wait" isWide>
          <NoticeBannersStackProvider>
            <Screen />
          </NoticeBannersStackProvider>
        </Specimen>
        {keysOf(noticeBannerPalettes).map((palette) => (
          <Specimen key={palette} label={`part of the screen, ${palette}`} isWide>
            <FixedNoticeBanner
              palette={palette}
              text="Delivery takes longer than usual today."
              highlights={['longer']}
            />
          </Specimen>
        ))}
      </Specimens>
      <Specimens title="Alerts">
        {keysOf(paletteStyles).map((palette) =>
          keysOf(sizeStyles).map((size) => (
            <Specimen key={`${palette} ${size}`} label={`${palette}, ${size}`}>
              <Alert.Container palette={palette} size={size}>
                <Alert.Text>Open today from 10:30 AM to 9:00 PM</Alert.Text>
              </Alert.Container>
            </Specimen>
          )),
        )}
      </Specimens>
    </>
  );
}

/**
 * The fixed height gives the absolutely placed stack an area to fill, and the clipping keeps
 * banners inside the rounded box.
 */
const styles = StyleSheet.create({
  screen: { height: 360, overflow: 'hidden', borderRadius: RADIUS.large, backgroundColor: COLORS.WHITE },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: SIZES[3], margin: 'auto' },
});
