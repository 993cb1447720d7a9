/*
 * Shows a TagAlert, neutral unless a palette is given, and nothing without children.
 */
import { TagAlert, type TagAlertProps } from '../tags/TagAlert';

export function ListActionNotice({ palette = 'neutral', ...props }: TagAlertProps) {
  return props.children ? <TagAlert palette={palette} {...props} /> : null;
}
