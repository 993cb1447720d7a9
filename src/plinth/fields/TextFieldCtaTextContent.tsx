/*
 * Draws the short text of a control, centred in a view that carries the test ID. The style makes
 * the capitals, so callers pass a label in its normal spelling.
 */
import { StyleSheet, View } from 'react-native';

import { BodyText } from '../text/BodyText';
import { COLORS } from '../theme/colors';

/** The text of a control inside the field. */
export function TextFieldCtaTextContent({ children, testID }: { children: string; testID?: string }) {
  return (
    <View testID={testID} style={styles.wrapper}>
      <BodyText size={5} style={styles.text}>
        {children}
      </BodyText>
    </View>
  );
}

const styles = StyleSheet.create({
  wrapper: { alignItems: 'center', justifyContent: 'center' },
  text: { letterSpacing: 1, color: COLORS.CHARCOAL, textTransform: 'uppercase' },
});
