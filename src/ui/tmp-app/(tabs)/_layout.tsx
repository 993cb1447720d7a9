import { Tabs } from 'expo-router/js-tabs';
import { useResponsive } from '@/plinth/theme';
import { Navbar } from '@/ui/navbar/Navbar';

export default function Layout() {
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <Tabs tabBar={isXS ? undefined : () => null} screenOptions={{ sceneStyle: { backgroundColor: '#F8F7F0' }, headerShown: !isXS, header: () => <Navbar /> }}>
      {['(home)/index', '(menu)', 'rewards/index', 'reorder-tab/index', 'gift', 'account', 'home/index'].map((name) => <Tabs.Screen key={name} name={name} />)}
    </Tabs>
  );
}
