import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';
import { IconLink, type IconLinkProps, type IconName } from '@/plinth/icons';
import { useKeptInView } from '@/plinth/notices';
import { theme } from '@/plinth/theme';

/** A header's button: an icon button's props, with a key that differs from the others in the row. */
export type HeaderItem = Omit<IconLinkProps, 'name'> & { key: string; icon: IconName };

type Props = { items: readonly HeaderItem[]; tintColor?: string };

export function HeaderItems({ items, tintColor }: Props) {
  return items.map(({ key, icon, ...item }) => <HeaderButton key={key} name={icon} color={tintColor} {...item} />);
}

export function HeaderButton(props: IconLinkProps) {
  return <IconLink width={36} height={36} iconSize={24} {...props} />;
}

/** The buttons at one end of a header. */
export function HeaderRow(props: ViewProps) {
  return <View ref={useKeptInView()} {...props} style={[styles.row, offEdges]} />;
}

/** The title between the buttons. */
export function HeaderTitleRow({ children }: PropsWithChildren) {
  return (
    <View ref={useKeptInView()} role="banner">
      {children}
    </View>
  );
}

// On phones, the system's header already keeps this distance from the screen's edges.
const offEdges = webOnlyStyles({ marginInline: theme.spacing[4] });

// With this gap, each button has enough space for a thumb.
const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[2] } });
