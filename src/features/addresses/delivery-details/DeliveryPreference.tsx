import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import type { DeliveryPreferenceType } from '@/order-api/schemaTypes.generated';
import { ButtonGroup } from '@/plinth/buttons';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { useDeliveryPreferences } from './useDeliveryPreferences';

interface Props {
  value?: DeliveryPreferenceType;
  onChange: (value: DeliveryPreferenceType) => void;
}

/** Asks how the courier hands an order over. */
export function DeliveryPreference({ value, onChange }: Props) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  return (
    <View style={styles.group}>
      <BodyText sizeMatch={['12']}>{formatMessage({ id: 'addresses.dropOff', defaultMessage: 'Drop-Off' })}</BodyText>
      <ButtonGroup
        fluid
        value={value}
        items={useDeliveryPreferences()}
        itemsHorizontalPadding={match(['3', '4'])}
        onChange={onChange}
      />
    </View>
  );
}

const styles = StyleSheet.create({ group: { gap: theme.spacing[2] } });
