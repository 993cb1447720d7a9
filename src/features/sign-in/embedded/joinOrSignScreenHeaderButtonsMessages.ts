/*
 * Defines the translatable texts for going back and for closing the screen.
 */
import { defineMessages } from 'react-intl';

export const joinOrSignScreenHeaderButtonsMessages = defineMessages({
  back: { id: 'ytQENB', defaultMessage: 'Navigate to the previous screen.' },
  close: { id: 'Sl4QTa', defaultMessage: 'Close the current screen.' },
});
