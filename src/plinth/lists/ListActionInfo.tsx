/*
 * Lays out a ListAction with the title first, the caller's children in the middle and the notice
 * last.
 */
import { ListAction, type ListActionProps } from './ListAction';

export type ListActionInfoProps = ListActionProps & { title?: string; notice?: string };

export function ListActionInfo({ title, notice, children, ...props }: ListActionInfoProps) {
  return (
    <ListAction {...props}>
      <ListAction.Title>{title}</ListAction.Title>
      {children}
      <ListAction.Notice>{notice}</ListAction.Notice>
    </ListAction>
  );
}
