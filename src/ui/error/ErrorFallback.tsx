import { reloadAppAsync } from 'expo';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';
import { Button } from '@/plinth/buttons';
import { Container } from '@/plinth/container';
import IllusEmpty_2 from '@/plinth/illustrations/pictures/Illus-Empty_2.png';
import { Image } from '@/plinth/images';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { Main } from '../page/PageWrapper';

/** Tells the guest that the app has crashed. It may be rendered outside all providers, including that for messages. */
export function ErrorFallback(_: { error?: unknown }) {
  const [isRestarting, setIsRestarting] = useState(false);

  const restart = () => {
    setIsRestarting(true);
    reloadAppAsync().catch(() => setIsRestarting(false));
  };

  return (
    <Main style={styles.page}>
      <Container accessibilityRole="alert" style={styles.content}>
        <Image
          source={IllusEmpty_2}
          contentFit="contain"
          style={styles.picture}
          testID="error-boundary-fallback-illustration"
        />
        <DisplayText size={2} role="heading" aria-level={1} style={styles.text} testID="error-boundary-fallback-title">
          Something went wrong
        </DisplayText>
        <BodyText style={[styles.text, styles.explanation]} testID="error-boundary-fallback-text">
          The app ran into a problem and could not continue. Press the button below to restart the app.
        </BodyText>
        <Button accessibilityRole="button" size="large" isLoading={isRestarting} onPress={restart}>
          Restart application
        </Button>
      </Container>
    </Main>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: theme.colors.APP_BACKGROUND },
  content: { alignItems: 'center', gap: theme.spacing[4], paddingVertical: theme.spacing[8] },
  picture: { width: 200, height: 200 },
  text: { textAlign: 'center', ...webOnlyStyles({ textWrap: 'balance' }) },
  explanation: { maxWidth: 420, marginBottom: theme.spacing[4] },
});
