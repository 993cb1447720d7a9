import { StyleSheet } from 'react-native';

import { getAppVersion } from '@/common/settings/getAppVersion';
import { tryToOpenUrl } from '@/device/links/tryToOpenUrl';
import { webOnlyStyles } from '@/device/platform/webOnlyStyles';
import { useTelemetry } from '@/domain/telemetry/useTelemetry';
import { useTrackEffect } from '@/domain/telemetry/useTrackEffect';
import { Button } from '@/plinth/buttons';
import { Container } from '@/plinth/container';
import { IllusEmpty_2 } from '@/plinth/illustrations';
import { FallbackImage } from '@/plinth/images';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';

import { useForceUpdateModeData } from './useForceUpdateModeData';
import { useSilencedNoticeBanners } from './useSilencedNoticeBanners';

const { APP_BACKGROUND } = theme.colors;
const pictureOptions = { w: 200, h: 200, fit: 'pad', fm: 'webp', q: 90 } as const;

/** Takes the app's place until a newer version is installed. */
export function ForceUpdateMode() {
  const appVersion = getAppVersion();
  const { track } = useTelemetry();
  const { isLoadingContentfulData, heading, body, imageUrl, ctaLabel, storeUrl } = useForceUpdateModeData();
  useTrackEffect('forced_update.viewed', { appVersion });
  useSilencedNoticeBanners();

  const openStore = () => {
    track('forced_update.cta_tapped', { appVersion });
    tryToOpenUrl(storeUrl);
  };

  if (isLoadingContentfulData) return <LoadingAnimation withNavbarOffset backgroundColor={APP_BACKGROUND} />;
  return (
    <Container role="main" wrapperStyle={styles.page} style={styles.content}>
      <FallbackImage
        baseUrl={imageUrl}
        contentfulOptions={pictureOptions}
        defaultImage={IllusEmpty_2}
        contentFit="contain"
        style={styles.picture}
      />
      <DisplayText size={2} role="heading" aria-level={1} style={styles.text}>
        {heading}
      </DisplayText>
      <BodyText size={2} style={[styles.text, styles.body]}>
        {body}
      </BodyText>
      <Button size="large" onPress={openStore}>
        {ctaLabel}
      </Button>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: APP_BACKGROUND },
  content: { alignItems: 'center', gap: theme.spacing[4], paddingVertical: theme.spacing[8] },
  picture: { width: 200, height: 200 },
  text: { textAlign: 'center', ...webOnlyStyles({ textWrap: 'balance' }) },
  body: { maxWidth: 420, marginBottom: theme.spacing[4] },
});
