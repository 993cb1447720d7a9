import { StyleSheet } from 'react-native';

import { LoadingPlaceholder } from '@/plinth/loading';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { type PreferenceButtonProps, PreferencePressable } from './PreferencePressable';

const HEIGHT = 72;

/** A tile that fills its place in the grid. */
export function MenuDietaryPreferencesButton({ isLoading = false, style, ...props }: PreferenceButtonProps) {
  if (isLoading) return <LoadingPlaceholder rowHeight={HEIGHT} palette="cream" />;
  return (
    <PreferencePressable {...props} style={[styles.tile, style]}>
      {(label, color) => (
        <BodyText sizeMatch={['18']} numberOfLines={2} style={[styles.label, { color }]}>
          {label}
        </BodyText>
      )}
    </PreferencePressable>
  );
}

const styles = StyleSheet.create({
  tile: { minHeight: HEIGHT, padding: theme.spacing[3], borderRadius: theme.radius.medium },
  label: { textAlign: 'center' },
});
