import { View } from 'react-native';

import type { HeaderItem } from './HeaderItem';
import { HeaderItems } from './HeaderItems';
import { headerRow } from './headerRow';

export type HeaderLeftProps = { items?: readonly HeaderItem[]; tintColor?: string; testID?: string };

export function HeaderLeft({ items = [], tintColor, testID }: HeaderLeftProps) {
  if (items.length === 0) return null;
  return (
    <View testID={testID} style={headerRow}>
      <HeaderItems items={items} tintColor={tintColor} />
    </View>
  );
}
