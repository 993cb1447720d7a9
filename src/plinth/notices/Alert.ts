import { AlertContainer } from './AlertContainer';
import { AlertText } from './AlertText';

/** A short notice that is part of its screen. */
export const Alert = { Container: AlertContainer, Text: AlertText };
