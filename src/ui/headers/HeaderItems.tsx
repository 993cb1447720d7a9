import { HeaderButton } from './HeaderButton';
import type { HeaderItem } from './HeaderItem';

type Props = { items: readonly HeaderItem[]; tintColor?: string };

export function HeaderItems({ items, tintColor }: Props) {
  return items.map(({ key, icon, ...item }) => <HeaderButton key={key} name={icon} color={tintColor} {...item} />);
}
