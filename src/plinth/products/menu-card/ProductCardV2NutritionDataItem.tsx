/*
 * Shows one nutrition value in bold before its label, as an entry of the list that the stack
 * renders.
 */
import { StyleSheet, View } from 'react-native';

import { BodyText } from '../../text/BodyText';
import { COLORS } from '../../theme/colors';

export type ProductCardV2NutritionDataItemProps = { value?: string | number; label?: string };

export function ProductCardV2NutritionDataItem({ value, label }: ProductCardV2NutritionDataItemProps) {
  // The value's text is nested in the label's, so both share one line, and numberOfLines cuts a
  // long entry off instead of wrapping it.
  return (
    <View role="listitem" style={styles.item}>
      <BodyText sizeMatch={['12']} numberOfLines={1} style={styles.label}>
        <BodyText sizeMatch={['12']} bold style={styles.value}>
          {value}
        </BodyText>{' '}
        {label}
      </BodyText>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row' },
  value: { color: COLORS.TEXT_COLOR },
  label: { color: COLORS.CHARCOAL },
});
