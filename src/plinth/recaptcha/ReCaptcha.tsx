import { useRef } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';

import { EmbeddedPage } from '../embedded-page/EmbeddedPage';
import { FocusScope } from '../focus/FocusScope';
import { useCloseRequest } from '../focus/useCloseRequest';
import { useInsets } from '../headers/useInsets';
import { ModalFloatingCloseBtn } from '../modals/ModalFloatingCloseBtn';
import { COLORS } from '../theme/colors';
import { AppLayer } from './AppLayer';
import { RECAPTCHA_SERVICE } from './recaptchaSettings';
import { type ReCaptchaProps, useReCaptchaHelpers } from './useReCaptchaHelpers';

const serviceOrigins = [RECAPTCHA_SERVICE];

/** Checks that a person fills a form in. It is not seen unless the service wants to show them a challenge. */
export function ReCaptcha(props: ReCaptchaProps) {
  const { handleWebViewMessages, abandonChallenge, shouldShowChallenge, webViewSource, webViewRef } =
    useReCaptchaHelpers(props);
  const frame = useRef<HostInstance>(null);
  const { top } = useInsets();
  useCloseRequest(frame, shouldShowChallenge, abandonChallenge);
  return (
    <AppLayer>
      <FocusScope enabled={shouldShowChallenge} style={shouldShowChallenge ? styles.shown : styles.hidden}>
        <View ref={frame} style={styles.frame}>
          <EmbeddedPage
            ref={webViewRef}
            title="reCAPTCHA"
            source={webViewSource}
            otherOrigins={serviceOrigins}
            onMessage={handleWebViewMessages}
          />
        </View>
        {/* The service's challenge has no close button, and the Escape key doesn't leave its frame. */}
        {shouldShowChallenge && <ModalFloatingCloseBtn onPress={abandonChallenge} style={{ top }} />}
      </FocusScope>
    </AppLayer>
  );
}

const styles = StyleSheet.create({
  // The page only runs while it has a size.
  hidden: { width: 1, height: 1, flexGrow: 0 },
  shown: { ...StyleSheet.absoluteFill, pointerEvents: 'auto', backgroundColor: COLORS.OATMEAL },
  frame: { flex: 1 },
});
