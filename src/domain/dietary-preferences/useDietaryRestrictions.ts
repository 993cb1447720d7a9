import { useIntl } from 'react-intl';

import { type DietaryProperties, type DietarySelection, getRestrictedContents } from './getRestrictedContents';
import { getRestrictionLabel } from './getRestrictionLabel';

/** Gives the warning for a dish or an ingredient; none when it holds nothing that the customer avoids. */
export function useDietaryRestrictions(
  selection: DietarySelection,
): (properties: DietaryProperties) => string | undefined {
  const { formatMessage } = useIntl();
  return (properties) => {
    const contents = getRestrictedContents(selection, properties).map(getRestrictionLabel).join(', ');
    return contents ? formatMessage({ id: 'SxtdUh', defaultMessage: 'Contains {contents}' }, { contents }) : undefined;
  };
}
