import { StyleSheet } from 'react-native';

import { ContentfulImage } from '@/plinth/images';
import { LoadingPlaceholder } from '@/plinth/loading';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { type PreferenceButtonProps, PreferencePressable } from './PreferencePressable';

type Props = PreferenceButtonProps & {
  /** The address of a picture; only its shape counts. */
  icon?: string;
};

const ICON_SIZE = 20;

/** A chip as wide as its icon and name. */
export function MenuDietaryPreferencesButtonV2({ icon, isLoading = false, style, ...props }: Props) {
  if (isLoading) {
    return <LoadingPlaceholder columnWidth={100} rowHeight={42} borderRadius={theme.radius.xlarge} palette="cream" />;
  }
  return (
    <PreferencePressable {...props} style={[styles.chip, style]}>
      {(label, color) => (
        <>
          {icon && (
            <ContentfulImage
              baseUrl={icon}
              options={{ w: ICON_SIZE, h: ICON_SIZE, fm: 'webp' }}
              tintColor={color}
              style={styles.icon}
            />
          )}
          <BodyText sizeMatch={['18']} numberOfLines={1} style={[styles.label, { color }]}>
            {label}
          </BodyText>
        </>
      )}
    </PreferencePressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    maxWidth: '100%',
    minHeight: theme.spacing[12],
    gap: 6,
    paddingHorizontal: theme.spacing[4],
    paddingVertical: theme.spacing[2],
    borderRadius: theme.radius.xlarge,
  },
  icon: { width: ICON_SIZE, height: ICON_SIZE },
  label: { flexShrink: 1 },
});
