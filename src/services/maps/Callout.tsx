/*
 * Shows a title in a white box within a larger pressable area, and passes each press to its
 * parent. The area is at most 250 wide and the box no wider than the area, so a long title is cut
 * off after one line.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { slugify } from '@/common/text/text';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';

interface CalloutProps {
  /**
   * Also forms the testID, so callouts with equal titles share one.
   */
  title: string;
  onPress: () => void;
}

/** A label above a pin, which leads to the pin's place. */
export function Callout({ title, onPress }: CalloutProps) {
  return (
    <Pressable role="button" testID={`callout-${slugify(title)}`} onPress={onPress} style={styles.touchArea}>
      <View style={styles.box}>
        <BodyText size={5} numberOfLines={1} style={styles.title}>
          {title}
        </BodyText>
      </View>
    </Pressable>
  );
}

/**
 * The padding of touchArea lies around the white box, so a press just beside the box counts too.
 */
const styles = StyleSheet.create({
  touchArea: {
    ...focusRing,
    maxWidth: 250,
    padding: theme.spacing[2],
    borderRadius: theme.radius.medium,
    alignItems: 'center',
  },
  box: {
    ...theme.elevations[1],
    maxWidth: '100%',
    paddingVertical: theme.spacing[2],
    paddingHorizontal: theme.spacing[3],
    borderRadius: theme.radius.medium,
    backgroundColor: theme.colors.WHITE,
  },
  title: { textAlign: 'center' },
});
