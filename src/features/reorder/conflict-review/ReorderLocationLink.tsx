import { useIntl } from 'react-intl';

import { useChangeLocation } from '@/domain/reorder/steps/openStep';
import { TextLink } from '@/plinth/links';
import { BodyText, type BodyTextProps } from '@/plinth/text';

import { reorderMessages } from '../reorderMessages';

interface ReorderLocationLinkProps extends Pick<BodyTextProps, 'style'> {
  restaurantName: string;
  /** Empty unless the reorder is a delivery. */
  deliveryAddressName: string;
  /** Whether the place's name has its own line. */
  isStacked?: boolean;
}

/** Shows the place of the reorder, with a link to choose another one. */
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
