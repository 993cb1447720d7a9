import { useIntl } from 'react-intl';

import { useChangeLocation } from '@/domain/reorder/steps/openStep';
import { TextLink } from '@/plinth/links';
import { BodyText, type BodyTextProps } from '@/plinth/text';

import { reorderMessages } from '../reorderMessages';

interface ReorderLocationLinkProps extends Pick<BodyTextProps, 'style'> {
  restaurantName: string;
  /** Of a delivery. */
  deliveryAddressName: string;
  /** Puts the name of the place in a line of its own. */
  isStacked?: boolean;
}

/** Says where the reorder goes, and leads to other places. */
export function ReorderLocationLink({
  restaurantName,
  deliveryAddressName,
  isStacked = false,
  style,
}: ReorderLocationLinkProps) {
  const { formatMessage } = useIntl();
  const changeLocation = useChangeLocation();
  const { reorderConflictsReorderingTo, reorderConflictsReorderingFrom } = reorderMessages;
  return (
    <BodyText style={style}>
      {formatMessage(deliveryAddressName ? reorderConflictsReorderingTo : reorderConflictsReorderingFrom)}
      {isStacked ? '\n' : ' '}
      <TextLink onPress={() => changeLocation()}>{deliveryAddressName || restaurantName}</TextLink>
    </BodyText>
  );
}
