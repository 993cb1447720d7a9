/*
 * Shows why ordering is unavailable and has it read out, through the alert role in a browser and
 * through an announcement on a phone.
 */
import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';

import { webOnlyProps } from '@/device/platform/webOnlyProps';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { unavailableText } from './unavailableText';

/** A browser reads out what has this role as it appears; a phone is told what to say. */
const alert = webOnlyProps({ role: 'alert' });

interface MenuOnlineOrderingUnavailableMessageProps {
  /** The restaurant's own reason. */
  message?: string | null;
}

export function MenuOnlineOrderingUnavailableMessage({ message }: MenuOnlineOrderingUnavailableMessageProps) {
  const { formatMessage } = useIntl();
  // An empty message counts as none, just like null. The default joins both visible lines into one
  // sentence pair for the announcement.
  const announcement =
    message ||
    formatMessage({
      id: 'Vs1yd9',
      defaultMessage: 'Online ordering is currently unavailable at this address. We apologies for the inconvenience.',
    });

  // Runs after mounting and then only when the text differs, so other renders don't repeat it.
  useEffect(() => AccessibilityInfo.announceForAccessibility(announcement), [announcement]);

  // The key makes React replace the element when the text changes, so the alert appears anew.
  // Without a message the alert spans both lines, otherwise just the reason.
  return (
    <View key={announcement} {...(!message && alert)} style={styles.lines}>
      <BodyText sizeMatch={['24']} style={styles.line}>
        {formatMessage(unavailableText)}
      </BodyText>
      <BodyText sizeMatch={['24']} {...(message && alert)} style={styles.line}>
        {message || formatMessage({ id: 'hI727t', defaultMessage: 'We apologies for the inconvenience.' })}
      </BodyText>
    </View>
  );
}

const styles = StyleSheet.create({ lines: { gap: theme.spacing[2] }, line: { textAlign: 'center' } });
