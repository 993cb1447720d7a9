import { StyleSheet, View } from 'react-native';

import { MenuDietaryPreferences } from '@/features/dietary-preferences/kit/MenuDietaryPreferences';
import { Alert } from '@/plinth/notices';
import { theme } from '@/plinth/theme';

export interface MenuContentInfoProps {
  /** When an outpost gets its deliveries. */
  outpostHours?: string | null;
  /** Without it the way to the dietary preferences is left out. */
  onDietaryPreferencesPress?: () => void;
}

/** What a guest should know before they choose a dish. */
export function MenuContentInfo({ outpostHours, onDietaryPreferencesPress }: MenuContentInfoProps) {
  if (!outpostHours && !onDietaryPreferencesPress) return null;
  return (
    <View style={styles.column}>
      {outpostHours ? (
        <Alert.Container palette="info">
          <Alert.Text>{outpostHours}</Alert.Text>
        </Alert.Container>
      ) : null}
      {onDietaryPreferencesPress && <MenuDietaryPreferences.Toggle onPress={onDietaryPreferencesPress} />}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'flex-start', gap: theme.spacing[4], marginBottom: theme.spacing[8] },
});
