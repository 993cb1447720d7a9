import { useIsFocused } from 'expo-router';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { useClient } from 'urql';

import { webOnlyProps } from '@/device/platform/platform';
import { loadNewVersion } from '@/domain/app-updates/loadNewVersion';
import { theme } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { LongWait } from '@/ui/loading/LongWait';

import { onScriptFailure, tryScriptsAgain } from '../loadScriptsPatiently.web';

/** For navigators' `screenLayout`: shows a loading mark while a screen's script is loading. */
export const renderScreen = ({ children }: { children: ReactNode }) => (
  <>
    <LoadingMark />
    {children}
  </>
);

/** The router draws nothing meanwhile. The page's style sheet hides the mark once the screen draws something. */
function LoadingMark() {
  const [isShown, setIsShown] = useState(false);
  const isFocused = useIsFocused();
  return (
    <View
      role="status"
      {...whileEmpty}
      style={styles.screen}
      onLayout={({ nativeEvent }) => setIsShown(nativeEvent.layout.height > 0)}
    >
      <LoadingAnimation />
      {isShown && isFocused && <MissingScreen />}
    </View>
  );
}

const wasReloaded = () =>
  performance.getEntriesByType('navigation').some((entry) => 'type' in entry && entry.type === 'reload');

/** Sees to it that the screen comes that the guest is waiting for. */
export function MissingScreen() {
  const { formatMessage } = useIntl();
  const client = useClient();
  // A page that has just been loaded anew may lack a script again. Then the guest decides, or this might never end.
  const mayLeavePage = useRef(!wasReloaded());

  useEffect(() => {
    let isWaiting = true;
    const stop = onScriptFailure(async () => {
      const isLeaving = mayLeavePage.current && (await loadNewVersion(client, () => isWaiting));
      // On a slow network, asking again would begin the way to the new page anew each time.
      if (isLeaving) stop();
    });
    tryScriptsAgain();
    return () => {
      isWaiting = false;
      stop();
    };
  }, [client]);

  const retry = () => {
    mayLeavePage.current = true;
    tryScriptsAgain();
  };

  return (
    <LongWait
      text={formatMessage({
        id: 'screen.unreachable',
        defaultMessage: "We can't reach this screen right now. Please check your connection.",
      })}
      onRetry={retry}
      style={styles.notice}
    />
  );
}

const whileEmpty = webOnlyProps({ dataSet: { shown: 'while-empty' } });
const styles = StyleSheet.create({
  screen: { flex: 1 },
  // The mark stays where it is. On wide windows, a dialog's mark lies over the page below.
  notice: {
    position: 'absolute',
    bottom: theme.spacing[4],
    alignSelf: 'center',
    backgroundColor: theme.colors.APP_BACKGROUND,
    borderRadius: theme.radius.large,
  },
});
