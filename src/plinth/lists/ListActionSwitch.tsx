/*
 * Puts a Switch at the end of a ListActionRow and names it by the row's title.
 */
import { Switch, type SwitchProps } from '../choices/Switch';
import type { IconName } from '../icons/allIcons';
import { ListActionRow, type ListActionRowTexts } from './ListActionRow';

export type ListActionSwitchProps = SwitchProps & ListActionRowTexts & { iconName?: IconName };

/** What isn't a text of the row goes to the switch. */
export function ListActionSwitch({ iconName, title, text, notice, ...props }: ListActionSwitchProps) {
  // An empty text, like a missing one, makes the title the hint. Props spread last can replace the
  // test ID, name and hint.
  return (
    <ListActionRow {...{ iconName, title, text, notice }}>
      <Switch
        testID="ot-list-action-switch-control"
        accessibilityLabel={title}
        accessibilityHint={text || title}
        {...props}
      />
    </ListActionRow>
  );
}
