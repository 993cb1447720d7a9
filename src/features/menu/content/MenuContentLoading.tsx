import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';

export function MenuContentLoading() {
  return <LoadingAnimation />;
}
