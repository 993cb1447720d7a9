/*
 * Builds a sentence from short translated fragments, the ingredient names and, outside a delivery,
 * the restaurant's name. Spaces and joiners are added here, since the fragments carry none, and
 * the last fragment brings the full stop. Nothing is rendered for an empty list.
 */
import { Fragment } from 'react';
import { useIntl } from 'react-intl';

import { DisplayText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { conflictModalMessages as messages } from './conflictModalMessages';

export interface MissingIngredientsProps {
  ingredients: readonly { id: string; name: string }[];
  isDelivery: boolean;
  /** Of the restaurant. */
  locationName: string;
}

/** Says in one sentence what a dish has to do without. */
export function MissingIngredients({ ingredients, isDelivery, locationName }: MissingIngredientsProps) {
  const { formatMessage } = useIntl();
  const count = ingredients.length;
  if (count === 0) return null;

  // The last name gets a plain space, the one before it the word for `and`, earlier ones a comma.
  // Three names thus read `avocado, feta and radish`, and a single name meets the first test and
  // gets no joining word.
  const getJoiner = (index: number) => {
    if (index === count - 1) return ' ';
    return index === count - 2 ? ` ${formatMessage(messages.and)} ` : ', ';
  };
  return (
    <DisplayText sizeMatch={['24']}>
      {formatMessage(messages.unfortunately)}{' '}
      {ingredients.map(({ id, name }, index) => (
        <Fragment key={id}>
          <DisplayText sizeMatch={['24']} underline>
            {name.toLowerCase()}
          </DisplayText>
          {getJoiner(index)}
        </Fragment>
      ))}
      {formatMessage(count === 1 ? messages.is : messages.are)}{' '}
      <DisplayText sizeMatch={['24']} style={{ color: theme.colors.CAUTION }}>
        {formatMessage(messages.currentlyUnavailable)}
      </DisplayText>{' '}
      {isDelivery ? (
        formatMessage(messages.forDeliveryAddress)
      ) : (
        <>
          {formatMessage(messages.atThe)}{' '}
          <DisplayText sizeMatch={['24']} underline>
            {locationName}
          </DisplayText>{' '}
          {formatMessage(messages.store)}
        </>
      )}
    </DisplayText>
  );
}
