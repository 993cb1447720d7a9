import { StatusBar } from 'expo-status-bar';
import { ScrollView, StyleSheet } from 'react-native';

import type { PermissionPrimer } from '@/domain/permissions/usePermissionPrimer';
import { theme } from '@/plinth/theme';

import { fadeIn } from './fadeIn';
import { MovingView } from './MovingView';
import { locationMessages, pushMessages } from './messages';
import { PrimerPicture } from './PrimerPicture';
import { PrimerQuestion } from './PrimerQuestion';

type PermissionsPrimerProps = {
  pushPrimer: PermissionPrimer;
  locationPrimer: PermissionPrimer;
};

/** Asks for push notifications and then for the location, whichever are due, before the device's own prompts do. */
export function PermissionsPrimer({ pushPrimer, locationPrimer }: PermissionsPrimerProps) {
  const isPushPhase = pushPrimer.isPrimerActive;
  return (
    <MovingView role="main" motion={fadeIn(theme.transitions.long)} style={styles.page}>
      <StatusBar style="light" />
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <PrimerPicture isPushPhase={isPushPhase} />
        {isPushPhase ? (
          <PrimerQuestion key="push" primer={pushPrimer} messages={pushMessages} />
        ) : (
          <PrimerQuestion key="location" primer={locationPrimer} messages={locationMessages} />
        )}
      </ScrollView>
    </MovingView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: theme.colors.KALE },
  content: { flexGrow: 1 },
});
