/*
 * Fills the screen with a maintenance message and an illustration. Both come from a content entry
 * through the data hook, which supplies defaults for what is missing, so the component has only
 * two cases: loading, or a complete message.
 */
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';
import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import { IllusEmpty_2 } from '@/plinth/illustrations';
import { Image, type ImageSource } from '@/plinth/images';
import { DisplayText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import type { ContentAsset } from '@/services/content/ContentClient';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { Main, PageWrapperSafeAreaView } from '@/ui/page/PageWrapper';

import { useSilencedNoticeBanners } from './useSilencedNoticeBanners';

/** Takes the app's place while the company works on it. */
export function MaintenanceMode() {
  const { formatMessage } = useIntl();
  const { body, illustration, isLoadingContentfulData } = useMaintenanceModeData();
  useSilencedNoticeBanners();

  // Waiting here avoids showing the default message first and then swapping it. The hooks above
  // must run before this return, as their order may not change between renders.
  if (isLoadingContentfulData)
    return <LoadingAnimation withNavbarOffset backgroundColor={theme.colors.APP_BACKGROUND} />;
  return (
    <View testID="maintenance-mode" style={styles.page}>
      <PageWrapperSafeAreaView edges={['top']}>
        <Main style={styles.content}>
          <Image
            source={illustration}
            contentFit="contain"
            alt={formatMessage({ id: 'AP1Yfi', defaultMessage: 'Maintenance mode illustration' })}
            style={styles.picture}
          />
          <DisplayText size={3} role="heading" aria-level={1} style={styles.text}>
            {body}
          </DisplayText>
        </Main>
      </PageWrapperSafeAreaView>
    </View>
  );
}

type Fields = { body: string; illustration: ContentAsset };

/**
 * The illustration is already an image source, either a remote uri or the bundled picture, so it
 * can go straight to the Image.
 */
type MaintenanceModeData = {
  body: string;
  illustration: ImageSource;
  isLoadingContentfulData: boolean;
  contentfulError?: Error;
};

/**
 * An error doesn't change the other values: when it leaves no data, the default message and
 * picture are used.
 */
export function useMaintenanceModeData(): MaintenanceModeData {
  const { formatMessage } = useIntl();
  const { data, fetching, error } = useContentfulContentTypeEntry<Fields>({ contentType: 'maintenanceScreen' });
  // Each step may be missing, and then the result is undefined.
  const uri = data?.fields.illustration?.fields.file?.url;
  // The two fallbacks differ. An empty body is kept, because ?? replaces only null and undefined,
  // but an empty uri gives way to the bundled illustration, because it is tested for truth.
  return {
    body:
      data?.fields.body ??
      formatMessage({ id: 'Yx/yFI', defaultMessage: "Apologies, we're down for maintenance right now." }),
    illustration: uri ? { uri } : IllusEmpty_2,
    isLoadingContentfulData: fetching,
    contentfulError: error,
  };
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.APP_BACKGROUND },
  content: {
    flex: 1,
    width: '100%',
    maxWidth: 660,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.spacing[6],
    padding: theme.spacing[4],
  },
  picture: { width: 200, height: 200 },
  text: { textAlign: 'center', ...webOnlyStyles({ textWrap: 'balance' }) },
});
