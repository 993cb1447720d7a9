import { StyleSheet, View } from 'react-native';

import { Icon } from '@/plinth/icons';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

/** The text about the price of a delivery. All screens use this box. */
export function DeliveryFeeDisclosure({ text }: { text: string }) {
  return (
    <View style={styles.box}>
      <Icon name="IconBadgeInfo" width={16} height={16} color={theme.colors.TEXT_COLOR} />
      <BodyText sizeMatch={['12']} maxFontSizeMultiplier={1.6} style={styles.text}>
        {text}
      </BodyText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[2],
    padding: theme.spacing[3],
    borderRadius: theme.radius.large,
    backgroundColor: theme.colors.OPACITY.KALE.LIGHTEST,
  },
  text: { flexShrink: 1 },
});
