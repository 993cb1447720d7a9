/*
 * Renders a ListActionText that is bold unless the caller passes false.
 */
import type { BodyTextProps } from '../text/BodyText';
import { ListActionText } from './ListActionText';

export function ListActionTitle({ bold = true, ...props }: BodyTextProps) {
  return <ListActionText bold={bold} {...props} />;
}
