/*
 * Sets a ResponsiveSelect into a ListAction, with the notice after it. The title becomes the
 * select's label, which is why the props type leaves label out.
 */
import { ResponsiveSelect, type ResponsiveSelectProps } from '../forms/controls/ResponsiveSelect';
import type { IconName } from '../icons/allIcons';
import type { OptionValue } from '../pickers/Option';
import type { TagAlertPalette } from '../tags/TagAlert';
import { ListAction } from './ListAction';

export type ListActionSelectProps<Value extends OptionValue> = Omit<ResponsiveSelectProps<Value>, 'label'> & {
  iconName?: IconName;
  /** Stands above what is chosen. */
  title?: string;
  notice?: string;
  noticePalette?: TagAlertPalette;
};

export function ListActionSelect<Value extends OptionValue>({
  iconName,
  title,
  notice,
  noticePalette,
  ...props
}: ListActionSelectProps<Value>) {
  // label follows the spread, so the title decides it. Everything else the caller passes goes to
  // the select and not to the row.
  return (
    <ListAction iconName={iconName}>
      <ResponsiveSelect {...props} label={title} />
      <ListAction.Notice palette={noticePalette}>{notice}</ListAction.Notice>
    </ListAction>
  );
}
