import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';
import { useClient } from 'urql';

import { loadNewVersion } from '@/domain/app-updates/loadNewVersion';
import { checkIfScriptIsMissing, tryScriptsAgain } from '@/domain/app-updates/loadScriptsPatiently';
import { theme } from '@/plinth/theme';

import { LongWait } from './LongWait';

/** Most scripts come sooner. From then on, each time that this passes, the app looks for a newer version. */
const LOOK_MS = 2_000;

/** Stands beside a loading mark, and sees to it that the screen comes whose script the guest is waiting for. */
export function MissingScreen() {
  const { formatMessage } = useIntl();
  const client = useClient();
  const [presses, setPresses] = useState(0);
  const isAsked = presses > 0;
  // The screen may also be empty because its data is late.
  const [isMissing, setIsMissing] = useState(checkIfScriptIsMissing);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each press begins anew
  useEffect(() => {
    let isWaiting = true;
    const look = async () => {
      const isStillMissing = checkIfScriptIsMissing();
      setIsMissing(isStillMissing);
      const isLeaving = isStillMissing && (await loadNewVersion(client, { isAsked, checkIfWanted: () => isWaiting }));
      // On a slow network, asking again would begin the way to the new page anew each time.
      if (isWaiting && !isLeaving) timer = setTimeout(look, LOOK_MS);
    };
    let timer = setTimeout(look, isAsked ? 0 : LOOK_MS);
    tryScriptsAgain({ isAsked });
    return () => {
      isWaiting = false;
      clearTimeout(timer);
    };
  }, [client, presses]);

  if (!isMissing) return null;
  return (
    <LongWait
      text={formatMessage({
        id: 'screen.unreachable',
        defaultMessage: "We can't load this screen right now. Please check your connection.",
      })}
      onRetry={() => setPresses((count) => count + 1)}
      style={styles.notice}
    />
  );
}

const styles = StyleSheet.create({
  // The mark stays where it is. On wide windows, a dialog's mark lies over the page below.
  notice: {
    position: 'absolute',
    bottom: theme.spacing[4],
    alignSelf: 'center',
    backgroundColor: theme.colors.APP_BACKGROUND,
    borderRadius: theme.radius.large,
  },
});
