import { useSelector } from '@xstate/react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { A11Y_SELECTORS } from '@/common/accessibility/A11Y_SELECTORS';
import { useA11ySelector } from '@/common/accessibility/useA11ySelector';
import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';
import { useLocationSearchHelpers } from '@/domain/locations/useLocationSearchHelpers';
import type { OrderChannel } from '@/domain/store/OrderChannel';
import { Chip } from '@/plinth/choices';
import { theme, useResponsive } from '@/plinth/theme';

import type { LocationSearchViewProps } from '../LocationSearchViewProps';
import { messages } from './messages';

const channels: readonly OrderChannel[] = ['pickup', 'delivery', 'outpost'];

const NARROW_WINDOW = 375;

/** The bar's buttons leave the chips less room than they need there. */
const NARROWEST_WINDOW = 350;

/** Chooses how the order reaches the customer, and so what is searched. */
export function LocationSearchTypePicker(props: Pick<LocationSearchViewProps, 'locationSearchActorRef'>) {
  const { formatMessage } = useIntl();
  const { width } = useResponsive().screenDimensions;
  const selector = useA11ySelector(A11Y_SELECTORS.LOCATIONS.ORDER_CHANNEL_PICKER.CONTAINER);
  const current = useSelector(props.locationSearchActorRef, ({ context }) => context.locationSearchType);
  const { isLoadingLocations } = useLocationSearchFlags(props);
  const { setLocationSearchType } = useLocationSearchHelpers(props);

  const choose = (channel: OrderChannel) => {
    setLocationSearchType(channel);
    // The first change to delivery only starts the search for a default address. This can go once it also counts.
    const { context } = props.locationSearchActorRef.getSnapshot();
    if (context.locationSearchType !== channel) setLocationSearchType(channel);
  };

  return (
    <View {...selector.props}>
      <Chip.Menu value={current} onChange={choose} style={styles.menu}>
        {channels.map((channel) => {
          const label = formatMessage(messages.channel, { addressType: channel });
          return (
            <Chip
              key={channel}
              value={channel}
              accessibilityLabel={label}
              accessibilityState={{ checked: channel === current }}
              disabled={isLoadingLocations}
              maxFontSizeMultiplier={1.2}
              testID={`search-bar.chip.${channel}`}
              style={[width <= NARROW_WINDOW && styles.narrowChip, width <= NARROWEST_WINDOW && styles.narrowestChip]}
            >
              {label}
            </Chip>
          );
        })}
      </Chip.Menu>
    </View>
  );
}

const styles = StyleSheet.create({
  menu: { justifyContent: 'center' },
  narrowChip: { paddingHorizontal: theme.spacing[3] },
  narrowestChip: { paddingHorizontal: theme.spacing[2] },
});
