/*
 * Shows one chip for each order channel and writes the chosen one into the search through
 * setLocationSearchType. The value is read back from the actor, so the chips follow the search
 * even when something else changes its type. The window's width and the text size together decide
 * how tightly the chips are padded.
 */
import { useSelector } from '@xstate/react';
import { useIntl } from 'react-intl';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';
import { useLocationSearchHelpers } from '@/domain/locations/useLocationSearchHelpers';
import type { OrderChannel } from '@/domain/store/channelMessages';
import { Chip } from '@/plinth/choices';
import { theme } from '@/plinth/theme';

import type { LocationSearchViewProps } from '../LocationSearchViewProps';
import { messages } from './messages';

/**
 * The order here is the order of the chips on the screen.
 */
const channels: readonly OrderChannel[] = ['pickup', 'delivery', 'outpost'];

/**
 * Compared with the width after it is divided by the text scale, not with the bare width.
 */
const NARROW_WINDOW = 375;

/** The bar's buttons leave the chips less room than they need there. */
const NARROWEST_WINDOW = 350;

/**
 * Caps both the growth of the chips' texts and the divisor of the width, so the padding is
 * reckoned for the texts as drawn.
 */
const LARGEST_TEXT = 1.2;

/** Chooses how the order reaches the customer, and so what is searched. */
export function LocationSearchTypePicker(props: Pick<LocationSearchViewProps, 'locationSearchActorRef'>) {
  const { formatMessage } = useIntl();
  const { width, fontScale } = useWindowDimensions();
  // Larger texts leave as little room as a narrower window does.
  const room = width / Math.min(fontScale, LARGEST_TEXT);
  // For a width of 390: scale 1 leaves 390 and the normal padding; 1.1 gives about 355 and the
  // narrow one; 1.3 is capped at 1.2, gives 325 and the narrowest.
  const selector = useA11ySelector(A11Y_SELECTORS.LOCATIONS.ORDER_CHANNEL_PICKER.CONTAINER);
  const current = useSelector(props.locationSearchActorRef, ({ context }) => context.locationSearchType);
  const { isLoadingLocations } = useLocationSearchFlags(props);
  const { setLocationSearchType } = useLocationSearchHelpers(props);

  return (
    <View {...selector.props}>
      <Chip.Menu value={current} onChange={setLocationSearchType} style={styles.menu}>
        {channels.map((channel) => {
          const label = formatMessage(messages.channel, { addressType: channel });
          // Text growth is stopped by the bare width, so at 390 the texts still grow up to 1.2
          // times. When both paddings apply, the later style wins, so narrowestChip must stay
          // last. Chips are disabled while locations load, which keeps the type from changing
          // under a running search.
          return (
            <Chip
              key={channel}
              value={channel}
              accessibilityLabel={label}
              accessibilityState={{ checked: channel === current }}
              disabled={isLoadingLocations}
              maxFontSizeMultiplier={width <= NARROWEST_WINDOW ? 1 : LARGEST_TEXT}
              testID={`search-bar.chip.${channel}`}
              style={[room <= NARROW_WINDOW && styles.narrowChip, room <= NARROWEST_WINDOW && styles.narrowestChip]}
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
