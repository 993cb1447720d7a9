import { theme } from '@/plinth/theme';

/** The ground of the latest dishes. The home screen keeps its place free until they have loaded. */
export const recentOrdersBand = { minHeight: 443, backgroundColor: theme.colors.CUCUMBER } as const;
