/*
 * Draws the top of the address dialog: an arrow that calls onGoBack, the title, and a strip of
 * gradient hanging below them. The strip lies outside the header's own box, so it takes no room in
 * the layout, and the form scrolls beneath it.
 */
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { IconLink } from '@/plinth/icons';
import { TitleText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

/** No more than the room above the form's first label. */
const FADE_HEIGHT = theme.spacing[2];

export function CompleteAddressFormHeader({ onGoBack }: { onGoBack: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <SafeAreaView edges={['top']} style={styles.header}>
      <Modal.Row style={styles.row}>
        <IconLink
          name="IconArrowLeft"
          palette="muted"
          iconSize={24}
          width={36}
          height={36}
          accessibilityLabel={formatMessage({ id: 'wGeNMD', defaultMessage: 'Return to locations' })}
          onPress={onGoBack}
        />
        <TitleText role="heading" aria-level={2} sizeMatch={['24']} style={styles.title}>
          {formatMessage({ id: 'eNeJwv', defaultMessage: 'Complete your delivery details' })}
        </TitleText>
      </Modal.Row>
      {/* The form fades out below the header. */}
      <View style={styles.fade} />
    </SafeAreaView>
  );
}

/**
 * CREAM.TRANSPARENT is where the gradient ends, so the form shows through at the lower edge of the
 * strip.
 */
const { CREAM } = theme.colors.OPACITY;

/**
 * The negative bottom equals the strip's height, which puts it wholly below the header. The
 * header's zIndex keeps it above the form, a later sibling that would otherwise paint over it, and
 * pointerEvents lets presses through to the form.
 */
const styles = StyleSheet.create({
  header: { zIndex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[2], paddingVertical: theme.spacing[4] },
  title: { flexShrink: 1 },
  fade: {
    position: 'absolute',
    bottom: -FADE_HEIGHT,
    left: 0,
    right: 0,
    height: FADE_HEIGHT,
    backgroundImage: `linear-gradient(${theme.colors.APP_BACKGROUND}, ${CREAM.TRANSPARENT})`,
    pointerEvents: 'none',
  },
});
