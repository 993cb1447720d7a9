/*
 * Makes a list row the summary of a Collapsible, with the caller's children as the details under
 * it. The title, text, notice and other row props pass on to ListActionRow, while children and
 * onChange are held back for the Collapsible.
 */
import { StyleSheet } from 'react-native';

import { Collapsible } from '../collapse/Collapsible';
import type { ListActionProps } from './ListAction';
import { ListActionRow, type ListActionRowTexts } from './ListActionRow';

export type ListActionCollapsibleProps = ListActionProps &
  ListActionRowTexts & {
    /** Is told true when the details open. */
    onChange?: (isExpanded: boolean) => void;
  };

/**
 * The row places Collapsible.Icon itself, hence hideIcon.
 */
const options = { hideIcon: true };

/** A row that opens and closes its children below it. */
export function ListActionCollapsible({ onChange, children, ...props }: ListActionCollapsibleProps) {
  // hasPressableStyles stands before the spread, so a caller can still turn it off.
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

const styles = StyleSheet.create({ caret: { alignSelf: 'center' } });
