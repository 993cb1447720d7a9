/*
 * Arranges the content of a ListAction horizontally: title, text and notice stacked in one column,
 * then the caller's children. The remaining props go on to ListAction.
 */
import { StyleSheet, View } from 'react-native';

import { SIZES } from '../theme/sizes';
import { ListAction, type ListActionProps } from './ListAction';

export type ListActionRowTexts = { title?: string; text?: string; notice?: string };

/** Texts at one end of the row, and at the other what they are about. */
export function ListActionRow({ title, text, notice, children, ...props }: ListActionProps & ListActionRowTexts) {
  return (
    <ListAction {...props}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <ListAction.Title>{title}</ListAction.Title>
          <ListAction.Text>{text}</ListAction.Text>
          <ListAction.Notice>{notice}</ListAction.Notice>
        </View>
        {children}
      </View>
    </ListAction>
  );
}

/**
 * The texts take the width that the children leave, so a long text wraps there, and the padding
 * keeps the two apart.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  texts: { flex: 1, paddingRight: SIZES[2] },
});
