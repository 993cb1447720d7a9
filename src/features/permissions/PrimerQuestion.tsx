/*
 * Shows a title, a text and two buttons for one permission, with the wording and the actions
 * supplied by the caller. It keeps no state: a press gives haptic feedback and calls the primer,
 * and the primer's requesting flag comes back to change the buttons.
 */
import { type MessageDescriptor, useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { triggerHapticFeedback } from '@/device/haptics/triggerHapticFeedback';
import type { PermissionPrimer } from '@/domain/permissions/permissionPrimers';
import { Button } from '@/plinth/buttons';
import { VStack } from '@/plinth/stacks';
import { BodyText, TitleText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { fadeIn, MovingView } from './MovingView';

/**
 * While a request runs, the primer's flag disables the skip button and shows the other one as
 * loading, so the guest can't skip a question that the device is already asking.
 */
type PrimerQuestionProps = {
  primer: PermissionPrimer;
  /**
   * All four texts are required, so a set of messages that lacks one doesn't compile.
   */
  messages: Readonly<Record<'title' | 'text' | 'skip' | 'allow', MessageDescriptor>>;
};

/** Explains what a permission is for, and lets the guest choose. */
export function PrimerQuestion({ primer: { isRequesting, onSkip, onAllow }, messages }: PrimerQuestionProps) {
  const { formatMessage } = useIntl();
  // Returns a press handler for either action. The action is called without arguments, so the
  // press event doesn't reach the primer.
  const answer = (act: () => void) => () => {
    triggerHapticFeedback();
    act();
  };
  return (
    <MovingView motion={fadeIn(600)} style={styles.ground}>
      <View style={styles.panel}>
        <TitleText sizeMatch={['48']} role="heading" aria-level={1} style={[styles.words, styles.title]}>
          {formatMessage(messages.title)}
        </TitleText>
        <BodyText sizeMatch={['22']} style={[styles.words, styles.text]}>
          {formatMessage(messages.text)}
        </BodyText>
        <VStack gap={theme.spacing[4]}>
          <Button {...shape} palette="cream" disabled={isRequesting} onPress={answer(onSkip)}>
            {formatMessage(messages.skip)}
          </Button>
          <Button {...shape} palette="oatmeal" isLoading={isRequesting} onPress={answer(onAllow)}>
            {formatMessage(messages.allow)}
          </Button>
        </VStack>
      </View>
    </MovingView>
  );
}

const { spacing, colors } = theme;
const { CREAM, KALE, OPACITY } = colors;

const styles = StyleSheet.create({
  // On a low screen, the picture reaches behind the texts, which need this background.
  ground: { backgroundImage: `linear-gradient(${OPACITY.KALE.TRANSPARENT}, ${KALE} 10%)` },
  panel: {
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    paddingHorizontal: spacing[8],
    paddingVertical: spacing[10],
  },
  // On a narrow phone, the longer label would wrap.
  button: { paddingHorizontal: spacing[4] },
  words: { color: CREAM },
  title: { marginBottom: spacing[4] },
  text: { marginBottom: spacing[6] },
});

/**
 * Shared by both buttons to keep them equally large. It reads the styles at once, so it must stand
 * below them. The component above may still use it, because it does so only when it renders.
 */
const shape = { size: 'large-wide', width: '100%', style: styles.button } as const;
