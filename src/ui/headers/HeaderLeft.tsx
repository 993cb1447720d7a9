import type { HeaderItem } from './HeaderItem';
import { HeaderItems } from './HeaderItems';
import { HeaderRow } from './HeaderRow';

export type HeaderLeftProps = { items?: readonly HeaderItem[]; tintColor?: string; testID?: string };

export function HeaderLeft({ items = [], tintColor, testID }: HeaderLeftProps) {
  if (items.length === 0) return null;
  return (
    <HeaderRow testID={testID}>
      <HeaderItems items={items} tintColor={tintColor} />
    </HeaderRow>
  );
}
