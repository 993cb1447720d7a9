/*
 * Fills the screen with a request to update the app and a button that leads to the store. The
 * texts, the picture and the store links come from a content entry, with built-in texts and a
 * built-in illustration for what the entry lacks. The data hook turns the entry into plain values,
 * so the component needs to know nothing of the entry's shape.
 */
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { getAppVersion } from '@/common/settings/environment';
import { getStoreUrl } from '@/device/links/getStoreUrl';
import { tryToOpenUrl } from '@/device/links/tryToOpenUrl';
import { webOnlyStyles } from '@/device/platform/platform';
import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import { useTelemetry, useTrackEffect } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { Container } from '@/plinth/container';
import { IllusEmpty_2 } from '@/plinth/illustrations';
import { FallbackImage } from '@/plinth/images';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import type { ContentAsset, ContentEntry } from '@/services/content/ContentClient';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';

import { useSilencedNoticeBanners } from './useSilencedNoticeBanners';

const { APP_BACKGROUND } = theme.colors;

/**
 * The service is asked for the 200 by 200 size at which the picture is laid out. Padding keeps the
 * whole picture visible whatever its proportions. Change these numbers together with the picture
 * style.
 */
const pictureOptions = { w: 200, h: 200, fit: 'pad', fm: 'webp', q: 90 } as const;

/** Takes the app's place until a newer version is installed. */
export function ForceUpdateMode() {
  const appVersion = getAppVersion();
  const { track } = useTelemetry();
  const { isLoadingContentfulData, heading, body, imageUrl, ctaLabel, storeUrl } = useForceUpdateModeData();
  useTrackEffect('forced_update.viewed', { appVersion });
  useSilencedNoticeBanners();

  // The tap is tracked before the store is opened, since opening it can take the customer out of
  // the app.
  const openStore = () => {
    track('forced_update.cta_tapped', { appVersion });
    tryToOpenUrl(storeUrl);
  };

  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on every render. It also keeps the default texts from flashing up before the entry's own
  // arrive.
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

type Fields = {
  headingText: string;
  bodyText: string;
  image: ContentAsset;
  cta: ContentEntry<{ title: string; appStoreUrl: string; playMarketUrl: string }>;
};

/** The texts and links of the screen. The brand may leave a text empty on purpose, but not a link. */
function useForceUpdateModeData() {
  const { formatMessage } = useIntl();
  const { data, fetching } = useContentfulContentTypeEntry<Fields>({ contentType: 'nativeAppForceAppUpdate' });
  // Without an entry the empty object makes all four undefined, and each value below falls back by
  // itself.
  const { headingText, bodyText, image, cta } = data?.fields ?? {};

  // The operator ?? replaces only null and undefined. A heading of "" therefore stays empty, while
  // a missing one becomes the default. With || the brand couldn't blank a text.
  return {
    isLoadingContentfulData: fetching,
    heading: headingText ?? formatMessage({ id: 'Tm6F3P', defaultMessage: 'It’s time to upgrade' }),
    body:
      bodyText ??
      formatMessage({
        id: 'CxNphy',
        defaultMessage: 'Your app is outdated. Please upgrade to the last app version.',
      }),
    imageUrl: image?.fields.file?.url,
    ctaLabel: cta?.fields.title ?? formatMessage({ id: 'r8ySO0', defaultMessage: 'Upgrade now' }),
    storeUrl: getStoreUrl(cta?.fields),
  };
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: APP_BACKGROUND },
  content: { alignItems: 'center', gap: theme.spacing[4], paddingVertical: theme.spacing[8] },
  picture: { width: 200, height: 200 },
  text: { textAlign: 'center', ...webOnlyStyles({ textWrap: 'balance' }) },
  body: { maxWidth: 420, marginBottom: theme.spacing[4] },
});
