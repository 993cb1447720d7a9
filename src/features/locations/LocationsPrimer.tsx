import { type ComponentProps, lazy, Suspense } from 'react';
import { useIntl } from 'react-intl';

import { loadPermissionsPrimer } from '@/features/permissions/loadPermissionsPrimer';
import { locationMessages, pushMessages } from '@/features/permissions/messages';
import { Modal } from '@/plinth/modals';

const PermissionsPrimer = lazy(async () => ({ default: (await loadPermissionsPrimer()).PermissionsPrimer }));

/** Covers the app, its bars included, until the guest has decided. */
export function LocationsPrimer(props: ComponentProps<typeof PermissionsPrimer>) {
  const { formatMessage } = useIntl();
  const { title } = props.pushPrimer.isPrimerActive ? pushMessages : locationMessages;
  return (
    <Modal
      visible
      size="full"
      transparent
      animationType="none"
      withSafeAreaView={false}
      accessibilityLabel={formatMessage(title)}
    >
      <Suspense>
        <PermissionsPrimer {...props} />
      </Suspense>
    </Modal>
  );
}
