/*
 * Shows the links and the highlighted words in the gallery, one specimen for each look. The first
 * group goes through the palettes, then adds the active, disabled and in-sentence cases. The
 * second shows highlights in a plain text and in a narrow box with one line.
 */
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { HighlightWords } from './HighlightWords';
import { PhoneLink } from './PhoneLink';
import { TextLink } from './TextLink';

export const title = 'Links';

/**
 * Written out by hand, so a new palette appears here only once it is added. `as const` keeps the
 * exact names, which the `palette` prop asks for.
 */
const palettes = ['primary', 'primaryWithCautionHover', 'kale', 'sweet-corn', 'white', 'caution'] as const;
/**
 * These light colours need a dark ground to be seen. The wider `string` type lets `includes` take
 * any palette name; with the two exact names, TypeScript would refuse `primary`.
 */
const onDark: readonly string[] = ['sweet-corn', 'white'];
/**
 * A link reacts to the pointer only when it has a handler or an address, so the specimens get a
 * handler that does nothing.
 */
const showNothing = () => {};

export default function LinksGallery() {
  return (
    <>
      <Specimens title="Text link">
        {palettes.map((palette) => (
          <Specimen key={palette} label={palette}>
            <View style={[styles.ground, onDark.includes(palette) && styles.dark]}>
              <TextLink palette={palette} onPress={showNothing}>
                See the whole menu
              </TextLink>
            </View>
          </Specimen>
        ))}
        <Specimen label="where one is">
          <TextLink active onPress={showNothing}>
            Pickup
          </TextLink>
        </Specimen>
        <Specimen label="disabled">
          <TextLink disabled onPress={showNothing}>
            Delivery
          </TextLink>
        </Specimen>
        <Specimen label="in a sentence" isWide>
          <BodyText>
            Every dish is made to order. <TextLink href="https://example.com/allergens">Read about allergens</TextLink>{' '}
            before you choose, or{' '}
            <PhoneLink protocol="tel" phoneNumber="+14155552671">
              call the restaurant
            </PhoneLink>
            .
          </BodyText>
        </Specimen>
      </Specimens>
      <Specimens title="Highlighted words">
        <Specimen label="a search" isWide>
          <HighlightWords text="120 Hudson Street, New York, NY" highlights={['Hudson', 'York']} />
        </Specimen>
        <Specimen label="on one line" isWide>
          <View style={styles.narrow}>
            <HighlightWords
              size={1}
              numberOfLines={1}
              text="Your order will be ready at 12:40 at Hudson Square"
              highlights={['12:40']}
              style={styles.green}
            />
          </View>
        </Specimen>
      </Specimens>
    </>
  );
}

/**
 * `narrow` leaves too little room for the long sentence, so its limit of one line shows. `green`
 * reaches the line and the bold words alike, as `HighlightWords` hands its style to both.
 */
const styles = StyleSheet.create({
  ground: { padding: SIZES[3], borderRadius: RADIUS.medium },
  dark: { backgroundColor: COLORS.KALE },
  narrow: { width: 280 },
  green: { color: COLORS.KALE },
});
