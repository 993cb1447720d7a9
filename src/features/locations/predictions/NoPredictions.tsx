/*
 * Tells that a search found nothing, with translated words under an illustration.
 */
import { useIntl } from 'react-intl';
import { ScrollView } from 'react-native';

import { IllusEmpty_1 } from '@/plinth/illustrations';

import { LocationResultsListInfoMessageSM } from './LocationResultsListInfoMessageSM';

const messages = {
  title: { id: 'MRRday', defaultMessage: "Oh no! We couldn't find any locations." },
  text: { id: 'FSF+HG', defaultMessage: 'Try another search' },
} as const;

export function NoPredictions() {
  const { formatMessage } = useIntl();
  // The scroll view keeps the message within reach on a low screen. With handled, a tap that no
  // child takes still closes the keyboard.
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <LocationResultsListInfoMessageSM
        illustration={IllusEmpty_1}
        illustrationAriaLabel="No results"
        title={formatMessage(messages.title)}
        text={formatMessage(messages.text)}
      />
    </ScrollView>
  );
}
