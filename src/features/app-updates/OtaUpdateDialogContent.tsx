import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';
import { useOtaUpdateMachine } from '@/domain/app-updates/OtaMachineProvider';
import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { Illus404, IllusEmployeeBag } from '@/plinth/illustrations';
import { Image } from '@/plinth/images';
import { LoadingPlaceholder } from '@/plinth/loading';
import { Modal } from '@/plinth/modals';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { BodyText, TitleText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

/** Covers the window until the guest has decided, or the app starts anew. */
export function OtaUpdateDialogContent({ visible }: { visible: boolean }) {
  const { formatMessage } = useIntl();
  const { hasFailedToRestartApp } = useOtaUpdateMachine().updateState;
  return (
    <Modal
      visible={visible}
      size="full"
      transparent
      accessibilityLabel={formatMessage({ id: '+MQMH7', defaultMessage: 'A new update is available' })}
      contentContainerStyle={styles.panel}
    >
      <View style={styles.column}>
        {hasFailedToRestartApp ? <OtaUpdateDialogContentFailedToApply /> : <OtaUpdateDialogContentHasUpdate />}
      </View>
    </Modal>
  );
}

function OtaUpdateDialogContentHasUpdate() {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { push } = useNoticeBannersStackContext();
  const { availableUpdate, updateState, send } = useOtaUpdateMachine();
  const isForceUpdateEnabled = useFeatureFlag('OTA-update-is-force-update-enabled');
  const { data, isFetching } = useOtaUpdateDialogContent(availableUpdate?.targetVersion);
  const payload = { updateId: availableUpdate?.id, targetVersion: availableUpdate?.targetVersion };

  const applyUpdate = () => {
    track('ota_update.apply_update.pressed', payload);
    send('RESTART');
  };
  const updateLater = () => {
    track('ota_update.update_later.pressed', payload);
    send('UPDATE_LATER');
    push({
      text: formatMessage({
        id: 'fVedhA',
        defaultMessage: 'The update will be applied the next time you restart the app.',
      }),
      palette: 'neutral',
    });
  };

  return (
    <>
      <Image source={IllusEmployeeBag} alt="" contentFit="contain" style={styles.picture} />
      {isFetching ? (
        <LoadingPlaceholder rows={2} rowHeight={32} gridGap={10} palette="cream" />
      ) : (
        <>
          <TitleText sizeMatch={['32']} role="heading" aria-level={1} style={styles.text}>
            {data.title || formatMessage({ id: '+MQMH7', defaultMessage: 'A new update is available' })}
          </TitleText>
          <BodyText sizeMatch={['16']} style={styles.text}>
            {data.description ||
              formatMessage({
                id: 'g8ck5I',
                defaultMessage: 'Update your app for the best experience and performance',
              })}
          </BodyText>
        </>
      )}
      <View style={styles.buttons}>
        <Button size="large" isLoading={updateState.isRestartingApp} onPress={applyUpdate}>
          {formatMessage({ id: '3E8kPi', defaultMessage: 'Apply update' })}
        </Button>
        {!isForceUpdateEnabled && (
          <Button palette="secondary" size="large" disabled={updateState.isRestartingApp} onPress={updateLater}>
            {formatMessage({ id: 'eAWKqk', defaultMessage: 'Update later' })}
          </Button>
        )}
      </View>
    </>
  );
}

function OtaUpdateDialogContentFailedToApply() {
  const { formatMessage } = useIntl();
  return (
    <>
      <Image source={Illus404} alt="" contentFit="contain" style={styles.picture} />
      <BodyText sizeMatch={['18']} role="alert" style={styles.text}>
        {formatMessage({
          id: '2Mjn0M',
          defaultMessage: 'Not able to restart the app. Please restart it manually to apply the update.',
        })}
      </BodyText>
    </>
  );
}

/** The brand's texts about a version; undefined when the update service doesn't name the version. */
export function useOtaUpdateDialogContent(targetVersion = '') {
  const { data, fetching } = useContentfulContentTypeEntry<{ title: string; description: string }>({
    contentType: 'otaUpdate',
    tags: [targetVersion],
    pause: targetVersion === '',
  });
  const { title, description } = data?.fields ?? {};
  return { data: { title, description }, isFetching: fetching };
}

const { spacing, radius } = theme;

const styles = StyleSheet.create({
  panel: { borderTopLeftRadius: radius.large, borderTopRightRadius: radius.large },
  column: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 420,
    alignSelf: 'center',
    justifyContent: 'center',
    gap: spacing[4],
    paddingHorizontal: spacing[4],
    paddingBottom: spacing[8],
  },
  picture: { width: 240, height: 240, alignSelf: 'center' },
  text: { textAlign: 'center', ...webOnlyStyles({ textWrap: 'balance' }) },
  buttons: { gap: spacing[2], marginTop: spacing[4] },
});
