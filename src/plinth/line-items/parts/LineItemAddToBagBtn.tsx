/*
 * An icon button for adding a line item to the bag.
 */
import { useIntl } from 'react-intl';

import { IconLink, type IconLinkProps } from '../../icons/IconLink';
import { COLORS } from '../../theme/colors';

const label = { id: '9w7kFC', defaultMessage: 'Adds line item to bag' };

export function LineItemAddToBagBtn(props: Omit<IconLinkProps, 'name'>) {
  const { formatMessage } = useIntl();
  // Callers can override the colour and label, but not the icon.
  return <IconLink color={COLORS.KALE} accessibilityLabel={formatMessage(label)} {...props} name="IconAddToBag" />;
}
