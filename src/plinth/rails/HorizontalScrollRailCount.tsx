import { StyleSheet, View } from 'react-native';

import { LabelText } from '../text/LabelText';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';

export function HorizontalScrollRailCount({ count }: { count?: number }) {
  if (!count) return null;
  return (
    <View style={styles.circle}>
      <LabelText size={1} maxFontSizeMultiplier={1.2}>
        {count}
      </LabelText>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZES[7],
    height: SIZES[7],
    borderWidth: 1,
    borderColor: COLORS.BLACK,
    borderRadius: SIZES[7],
  },
});
