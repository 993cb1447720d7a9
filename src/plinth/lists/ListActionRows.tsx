/*
 * Builds four kinds of list row around a control: a collapsible, a select, a stepper and a switch.
 * Three of them use ListActionRow for their texts, while the select sits directly in ListAction
 * and shows the title as its own label. Select, stepper and switch take out the props of the row
 * and pass the rest to the control; the collapsible passes the rest to the row.
 */
import { StyleSheet } from 'react-native';

import { Switch, type SwitchProps } from '../choices/Switch';
import { Collapsible } from '../collapse/Collapsible';
import { ResponsiveSelect, type ResponsiveSelectProps } from '../forms/controls/ResponsiveSelect';
import { Stepper, type StepperProps } from '../forms/controls/Stepper';
import type { IconName } from '../icons/allIcons';
import type { OptionValue } from '../pickers/options';
import type { TagAlertPalette } from '../tags/TagAlert';
import { ListAction, type ListActionProps, ListActionRow, type ListActionRowTexts } from './ListAction';

export type ListActionCollapsibleProps = ListActionProps &
  ListActionRowTexts & {
    /** Called with true when the details open. */
    onChange?: (isExpanded: boolean) => void;
  };

/**
 * Collapsible.Icon is placed by hand as the row's child, hence hideIcon.
 */
const options = { hideIcon: true };

/** A row that opens and closes its children below it. */
export function ListActionCollapsible({ onChange, children, ...props }: ListActionCollapsibleProps) {
  // The children skip the row and become the details, since the row's own child is the caret.
  return (
    <Collapsible options={options} onChange={onChange}>
      <Collapsible.Summary>
        <ListActionRow hasPressableStyles {...props}>
          <Collapsible.Icon style={styles.caret} />
        </ListActionRow>
      </Collapsible.Summary>
      <Collapsible.Details>{children}</Collapsible.Details>
    </Collapsible>
  );
}

/**
 * The type drops label because the title fills that place.
 */
export type ListActionSelectProps<Value extends OptionValue> = Omit<ResponsiveSelectProps<Value>, 'label'> & {
  iconName?: IconName;
  /** Shown above the chosen option. */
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
  // label follows the spread, so the title decides it whatever props carry.
  return (
    <ListAction iconName={iconName}>
      <ResponsiveSelect {...props} label={title} />
      <ListAction.Notice palette={noticePalette}>{notice}</ListAction.Notice>
    </ListAction>
  );
}

export type ListActionStepperProps = StepperProps & ListActionRowTexts & { iconName?: IconName };

/** A row with a stepper, which gets all props that aren't texts of the row. */
export function ListActionStepper({ iconName, title, text, notice, ...props }: ListActionStepperProps) {
  // Only these four props reach the row. The title names the stepper too, unless props bring
  // another accessibilityLabel, as they are spread last.
  return (
    <ListActionRow {...{ iconName, title, text, notice }}>
      <Stepper accessibilityLabel={title} {...props} />
    </ListActionRow>
  );
}

export type ListActionSwitchProps = SwitchProps & ListActionRowTexts & { iconName?: IconName };

/** A row with a switch, which gets all props that aren't texts of the row. */
export function ListActionSwitch({ iconName, title, text, notice, ...props }: ListActionSwitchProps) {
  // With || an empty text falls back to the title as well as a missing one: the title Utensils
  // without a text gives Utensils as both name and hint. Props come last and can replace the test
  // ID, name and hint.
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

const styles = StyleSheet.create({ caret: { alignSelf: 'center' } });
