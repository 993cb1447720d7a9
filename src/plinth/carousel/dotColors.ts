/*
 * Holds the default dot colours, a pair of idle and hover for each state.
 */
import { COLORS } from '../theme/colors';

export type DotColors = Readonly<Record<'active' | 'inactive', { idle: string; hover: string }>>;

export const dotColors: DotColors = {
  active: { idle: COLORS.KALE, hover: COLORS.KALE_HOVER },
  inactive: { idle: COLORS.GRAY, hover: COLORS.LIGHT },
};
