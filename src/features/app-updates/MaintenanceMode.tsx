import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';
import { Image } from '@/plinth/images';
import { DisplayText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { Main } from '@/ui/page/Main';
import { PageWrapperSafeAreaView } from '@/ui/page/PageWrapperSafeAreaView';

import { useMaintenanceModeData } from './useMaintenanceModeData';
import { useSilencedNoticeBanners } from './useSilencedNoticeBanners';

/** Takes the app's place while the company works on it. */
export function MaintenanceMode() {
  const { formatMessage } = useIntl();
  const { body, illustration, isLoadingContentfulData } = useMaintenanceModeData();
  useSilencedNoticeBanners();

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
