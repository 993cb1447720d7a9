/*
 * Lays out an ingredient's row in a line and fades it when it is muted.
 */
import { StyleSheet } from 'react-native';

import { MovableView, type MovableViewProps } from '../../notices/MovableView';
import { SIZES } from '../../theme/sizes';
import { TRANSITIONS } from '../../theme/transitions';

export type IngredientListItemContainerProps = Pick<MovableViewProps, 'children'> & {
  /**
   * Changes the opacity from 1 to 0.6 and nothing else: controls in the row stay active.
   */
  isMuted?: boolean;
  dataSet?: Record<string, string>;
};

/**
 * The spread leaves `dataSet` out altogether when there is none, instead of passing it as
 * `undefined`.
 */
export function IngredientListItemContainer({ isMuted = false, dataSet, children }: IngredientListItemContainerProps) {
  return (
    <MovableView {...(dataSet && { dataSet })} style={[styles.row, isMuted && styles.muted]}>
      {children}
    </MovableView>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SIZES[4],
    opacity: 1,
    transitionProperty: 'opacity',
    transitionDuration: `${TRANSITIONS.base}ms`,
  },
  muted: { opacity: 0.6 },
});
