/*
 * Shows the no-store message inline as a centred column: picture, address, explanation and two
 * buttons. It only displays the address and calls the callbacks it is given, so the effect of each
 * button is decided by whoever renders it.
 */
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/plinth/buttons';
import { Illus404 } from '@/plinth/illustrations';
import { Image } from '@/plinth/images';
import { HStack } from '@/plinth/stacks';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { messages } from './messages';
import type { NoStoreProps } from './outcomeProps';

export function LocationSearchDeliveryResultWithoutNearbyStoreSM({
  address,
  onStartOver,
  onOrderPickup,
}: NoStoreProps) {
  const { formatMessage } = useIntl();
  // The address is optional, and its bold line has no fallback text. The secondary button starts
  // over and the default one switches to pickup.
  return (
    <View style={styles.column}>
      <Image source={Illus404} alt="" contentFit="contain" style={styles.picture} />
      <BodyText bold style={styles.text}>
        {address}
      </BodyText>
      <BodyText style={styles.text}>{formatMessage(messages.noStoreText)}</BodyText>
      <HStack role="none" itemsPerRow={2} gap={theme.spacing[4]}>
        <Button size="large" palette="secondary" style={styles.button} onPress={onStartOver}>
          {formatMessage(messages.noStoreNewAddress)}
        </Button>
        <Button size="large" style={styles.button} onPress={onOrderPickup}>
          {formatMessage(messages.noStorePickup)}
        </Button>
      </HStack>
    </View>
  );
}

/**
 * The picture is fitted into a 200 by 200 box with contentFit contain, so it keeps its
 * proportions.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: theme.spacing[4], padding: theme.spacing[4] },
  picture: { width: 200, height: 200 },
  text: { textAlign: 'center' },
  // The labels fit the panel in one line.
  button: { paddingHorizontal: theme.spacing[3] },
});
