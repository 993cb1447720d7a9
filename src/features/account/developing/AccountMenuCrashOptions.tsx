import { requireOptionalNativeModule } from 'expo';
import { useIntl } from 'react-intl';
import { Pressable, StyleSheet } from 'react-native';

import { getEnvVars } from '@/common/settings/getEnvVars';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';
import { datadog } from '@/services/monitoring/datadog';

/** Only builds for phones have this module. */
const CrashTester = requireOptionalNativeModule<{ nativeCrash: (message: string) => void }>('CrashTester');

const { APP_VERSION_DATADOG = '' } = getEnvVars();

/** Crashes the app, so that testers can check whether crashes are reported. */
export function AccountMenuCrashOptions() {
  const { formatMessage } = useIntl();
  const isEnabled = useFeatureFlag('permanent-order-crash-option-enabled');
  if (!isEnabled) return null;

  const crash = (kind: string, end: (message: string) => void) => () => {
    const message = `Expected ${kind} Crash #${APP_VERSION_DATADOG}`;
    datadog.logError(message);
    end(message);
  };
  return (
    <>
      <CrashOption
        label={formatMessage({ id: '5AcwWX', defaultMessage: 'JavaScript Crash' })}
        onPress={crash('JavaScript', (message) => {
          throw new Error(message);
        })}
      />
      {CrashTester && (
        <CrashOption
          label={formatMessage({ id: 'CnNUkv', defaultMessage: 'Native Crash' })}
          onPress={crash('Native', (message) => CrashTester.nativeCrash(message))}
        />
      )}
    </>
  );
}

function CrashOption({ label, onPress }: { label: string; onPress: () => void }) {
  const { match } = useResponsive();
  return (
    <Pressable role="button" aria-label={label} onPress={onPress} style={[styles.option, focusRing]}>
      {({ pressed, hovered }) => (
        <BodyText size={match([2, 3] as const)} underline={pressed || hovered}>
          {label}
        </BodyText>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  option: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start', borderRadius: theme.radius.small },
});
