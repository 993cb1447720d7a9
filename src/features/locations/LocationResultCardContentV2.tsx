import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { capitalizeFirstLetter } from '@/common/text/text';
import { channelMessages, type OrderChannel } from '@/domain/store/channelMessages';
import { FadeView } from '@/plinth/images';
import { LoadingDots } from '@/plinth/loading';
import { BodyText, type BodyTextProps, LabelText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { locationMessages } from './LocationDetails';
import { FeeDisclosure } from './LocationResultCardFeeDisclosure';

interface LocationResultCardContentV2Props {
  locationName: string;
  locationOrderChannel: OrderChannel;
  /** The address. When the distance is shown, it comes first. */
  address: string;
  addressDetails?: string;
  /** Minutes, like "25-35". */
  estimatedDeliveryTime?: string;
  /** The text about prices that differ from those in the restaurant. */
  feeDisclosure?: string;
  withLocationOrderChannel?: boolean;
  shouldDisplayClosedNotice?: boolean;
  isLoading?: boolean;
}

function Line(props: BodyTextProps) {
  return <BodyText sizeMatch={['14']} numberOfLines={1} {...props} />;
}

/** The location's details on a result card. */
export function LocationResultCardContentV2({
  locationName,
  locationOrderChannel,
  address,
  addressDetails,
  estimatedDeliveryTime,
  feeDisclosure,
  withLocationOrderChannel = false,
  shouldDisplayClosedNotice = false,
  isLoading = false,
}: LocationResultCardContentV2Props) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <View style={styles.row}>
      <View style={isXS ? styles.information : styles.wideInformation}>
        {withLocationOrderChannel && (
          <LabelText sizeMatch={['10']} style={styles.channel}>
            {formatMessage(channelMessages.name, { order_channel: locationOrderChannel })}
          </LabelText>
        )}
        <BodyText sizeMatch={['24']} bold numberOfLines={2} style={styles.name}>
          {capitalizeFirstLetter(locationName)}
        </BodyText>
        <Line style={styles.address}>{address}</Line>
        {addressDetails ? <Line style={styles.address}>{addressDetails}</Line> : null}
        {estimatedDeliveryTime ? (
          <Line bold>{formatMessage(locationMessages.estimate, { estimate: estimatedDeliveryTime })}</Line>
        ) : null}
        {shouldDisplayClosedNotice && (
          <Line bold style={styles.closed}>
            {formatMessage(locationMessages.closed)}
          </Line>
        )}
        {feeDisclosure ? <FeeDisclosure variation="simple">{feeDisclosure}</FeeDisclosure> : null}
      </View>
      <View style={isXS && styles.badgeColumn}>
        <FadeView show={isLoading} style={styles.badge}>
          <LoadingDots color={theme.colors.WHITE} />
        </FadeView>
      </View>
    </View>
  );
}

const BADGE_SIZE = 32;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  information: { flex: 1 },
  wideInformation: { width: '90%' },
  channel: { color: theme.colors.SPINACH },
  // The text's box cuts off letters such as "g" in the last line without this space.
  name: { paddingBottom: theme.spacing[1], color: theme.colors.KALE },
  address: { color: theme.colors.CHARCOAL },
  closed: { color: theme.colors.CAUTION },
  badgeColumn: { marginLeft: theme.spacing[6] },
  badge: {
    position: 'absolute',
    top: -5,
    right: -5,
    zIndex: 1,
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    borderRadius: BADGE_SIZE / 2,
    backgroundColor: theme.colors.KALE,
  },
});
