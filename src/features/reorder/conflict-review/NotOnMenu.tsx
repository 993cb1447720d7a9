/*
 * Shows the dead end of a reorder: an illustrated step with a link to the chosen place, a notice
 * and two ways on. It holds no state; the callbacks and the loading flag come from the owner,
 * which does the work behind them.
 */
import { useIntl } from 'react-intl';

import { IllusEmpty_2 } from '@/plinth/illustrations';
import { ModalBodyText, ModalRow } from '@/plinth/modals';
import { theme } from '@/plinth/theme';

import { IllustratedStep } from '../frame/IllustratedStep';
import { reorderMessages } from '../reorderMessages';
import { ReorderLocationLink } from './ReorderLocationLink';

interface NotOnMenuProps {
  /**
   * Goes to ReorderLocationLink together with the address's name; the choice between the two isn't
   * made here.
   */
  restaurantName: string;
  /** Empty unless the reorder is delivered. */
  deliveryAddressName: string;
  /** While the bag is being emptied. */
  isLoadingMenu: boolean;
  /**
   * Serves both closing and dismissing the step, so the two end the reorder in the same way.
   */
  cancelReorder: () => void;
  changeLocation: () => void;
  /**
   * Its button shows `isLoadingMenu`; the one for another location is not affected by it.
   */
  viewMenu: () => void;
}

/** Nothing of the reorder can be made there: the guest looks elsewhere, or begins anew. */
export function NotOnMenu({
  restaurantName,
  deliveryAddressName,
  isLoadingMenu,
  cancelReorder,
  changeLocation,
  viewMenu,
}: NotOnMenuProps) {
  const { formatMessage } = useIntl();
  return (
    <IllustratedStep
      testID="reorder-not-on-menu"
      illustration={IllusEmpty_2}
      headline={formatMessage(reorderMessages.reorderConflictsNotOnMenuHeadline)}
      actions={[
        {
          label: formatMessage(reorderMessages.reorderChangeLocation),
          testID: 'reorder.change-location',
          onPress: changeLocation,
        },
        {
          label: formatMessage(reorderMessages.reorderViewMenu),
          testID: 'reorder.view-menu',
          isLoading: isLoadingMenu,
          onPress: viewMenu,
        },
      ]}
      onClose={cancelReorder}
      onDismiss={cancelReorder}
    >
      <ModalRow style={{ marginBottom: theme.spacing[4] }}>
        <ReorderLocationLink {...{ restaurantName, deliveryAddressName }} />
      </ModalRow>
      <ModalBodyText>{formatMessage(reorderMessages.reorderConflictsNotOnMenuNotice)}</ModalBodyText>
    </IllustratedStep>
  );
}
