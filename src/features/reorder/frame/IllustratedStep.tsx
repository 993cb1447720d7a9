import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { Image, type ImageSource } from '@/plinth/images';
import { ModalCloseBtn, ModalHeadline } from '@/plinth/modals';
import { theme, useResponsive } from '@/plinth/theme';

import { reorderMessages } from '../reorderMessages';
import { StepFooter, type StepFooterProps } from './StepFooter';
import { StepFrame } from './StepFrame';

interface IllustratedStepProps extends StepFooterProps {
  testID: string;
  illustration: ImageSource;
  headline: string;
  children: ReactNode;
  /** Is called by the dialog's close button. Phones have that in the header. */
  onClose: () => void;
  closeHint?: string;
  /** Is called when the guest presses beside the dialog. */
  onDismiss: () => void;
}

/** A step with only an illustration, a text and buttons. */
export function IllustratedStep({
  testID,
  illustration,
  headline,
  children,
  onClose,
  closeHint,
  onDismiss,
  ...footer
}: IllustratedStepProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <StepFrame testID={testID} label={headline} size="medium" onClose={onDismiss}>
      <View style={isXS ? styles.column : styles.row}>
        <Image source={illustration} alt="" contentFit="contain" style={styles.picture} />
        <View style={!isXS && styles.besidePicture}>
          {!isXS && (
            <ModalCloseBtn
              palette="muted"
              testID="reorder.close-button"
              accessibilityLabel={formatMessage(reorderMessages.reorderClose)}
              accessibilityHint={closeHint}
              onPress={() => onClose()}
            />
          )}
          <ModalHeadline aria-level={isXS ? 1 : 2}>{headline}</ModalHeadline>
          {children}
        </View>
      </View>
      <StepFooter {...footer} />
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  column: {
    flexGrow: 1,
    flexShrink: 1,
    justifyContent: 'center',
    gap: theme.spacing[6],
    paddingBottom: theme.spacing[6],
  },
  row: { flexDirection: 'row', alignItems: 'center', flexGrow: 1, paddingLeft: theme.spacing[6] },
  picture: { width: 200, height: 200, flexShrink: 1, alignSelf: 'center' },
  besidePicture: { flex: 1 },
});
