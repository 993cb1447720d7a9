import { Content } from './Content';
import type { OpenMenu } from './OpenMenu';
import { useOnlyOpenMenu } from './useOnlyOpenMenu';

export function MenuContentReady(menu: OpenMenu) {
  useOnlyOpenMenu();
  return <Content {...menu} />;
}
