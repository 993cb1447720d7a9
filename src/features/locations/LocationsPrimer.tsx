import { type ComponentProps, lazy, Suspense } from 'react';

import { loadPermissionsPrimer } from '@/features/permissions/loadPermissionsPrimer';
import { Modal } from '@/plinth/modals';

const PermissionsPrimer = lazy(async () => ({ default: (await loadPermissionsPrimer()).PermissionsPrimer }));

/** Covers the app, its bars included, until the guest has decided. */
export function LocationsPrimer(props: ComponentProps<typeof PermissionsPrimer>) {
  return (
    <Modal visible size="full" transparent animationType="none" withSafeAreaView={false}>
      <Suspense>
        <PermissionsPrimer {...props} />
      </Suspense>
    </Modal>
  );
}
