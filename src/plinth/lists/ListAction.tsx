import type { IconName } from '../icons/allIcons';
import { ListActionContent } from './ListActionContent';
import { ListActionIcon } from './ListActionIcon';
import { ListActionNotice } from './ListActionNotice';
import { ListActionTag } from './ListActionTag';
import { ListActionText } from './ListActionText';
import { ListActionTitle } from './ListActionTitle';
import { ListActionWrapper, type ListActionWrapperProps } from './ListActionWrapper';

export type ListActionProps = ListActionWrapperProps & { iconName?: IconName };

function Row({ iconName, children, ...props }: ListActionProps) {
  return (
    <ListActionWrapper {...props}>
      <ListActionIcon iconName={iconName} />
      <ListActionContent>{children}</ListActionContent>
    </ListActionWrapper>
  );
}

/** A row of a list of settings. Its parts make up rows of other kinds; each draws nothing where it has nothing to say. */
export const ListAction = Object.assign(Row, {
  Wrapper: ListActionWrapper,
  Icon: ListActionIcon,
  Content: ListActionContent,
  Title: ListActionTitle,
  Text: ListActionText,
  Tag: ListActionTag,
  Notice: ListActionNotice,
});
