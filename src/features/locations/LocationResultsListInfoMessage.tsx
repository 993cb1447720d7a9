import { useIsFocused } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useSpokenChanges } from '@/device/useSpokenChanges';
import { Image, type ImageSource } from '@/plinth/images';
import { NoticeBannersStack } from '@/plinth/notices';
import { usePermanentNoticeBanner } from '@/plinth/notices/usePermanentNoticeBanner';
import { BodyText, TitleText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

interface LocationResultsListInfoMessageProps {
  title?: string;
  text?: string;
  illustration: ImageSource;
  illustrationAriaLabel?: string;
  /** Whether this is the answer to a search, which screen readers have to say. */
  isAnswer?: boolean;
}

/** A hint, or the message that nothing was found. On phones it is a banner, so that the map stays visible. */
export function LocationResultsListInfoMessage(props: LocationResultsListInfoMessageProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  if (isXS) return <LocationResultsListInfoMessageXS title={props.title} text={props.text} />;
  return <LocationResultsListInfoMessageSM {...props} />;
}

const BANNER_ID = 'location-result-info-message';

/** Shows the message as a notice while it applies. Other notices lie above it. */
export function LocationResultsListInfoMessageXS({ title = '', text = '' }: { title?: string; text?: string }) {
  const look = { targetId: BANNER_ID, palette: 'neutral', withCloseBtn: false } as const;
  usePermanentNoticeBanner(useIsFocused(), `${title} ${text}`.trim(), BANNER_ID, look);
  return <NoticeBannersStack targetId={BANNER_ID} style={styles.bottom} />;
}

export function LocationResultsListInfoMessageSM({
  title,
  text,
  illustration,
  illustrationAriaLabel = '',
  isAnswer = false,
}: LocationResultsListInfoMessageProps) {
  useSpokenChanges(isAnswer ? [title, text].filter(Boolean).join(' ') : undefined);
  return (
    <View {...(isAnswer && { role: 'alert', 'aria-live': 'assertive' })} style={styles.column}>
      <Image source={illustration} alt={illustrationAriaLabel} contentFit="contain" style={styles.picture} />
      <TitleText size={6} style={styles.text}>
        {title}
      </TitleText>
      <BodyText style={styles.text}>{text}</BodyText>
    </View>
  );
}

const styles = StyleSheet.create({
  bottom: { position: 'absolute', bottom: 0, left: 0, right: 0 },
  column: { alignItems: 'center', gap: theme.spacing[2], padding: theme.spacing[4] },
  picture: { width: 240, height: 240 },
  text: { textAlign: 'center' },
});
