import type { ComponentProps } from 'react';
import { useIntl } from 'react-intl';

import { useCustomer } from '@/domain/customer/useCustomer';
import { AddressForm } from '@/features/addresses/form/AddressForm';
import { useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';
import { useModalClearNoticeBannersOnClose } from '@/ui/modal/useModalClearNoticeBannersOnClose';

import { CompleteAddressFormHeader } from './CompleteAddressFormHeader';

interface CompleteAddressFormModalProps extends Pick<ComponentProps<typeof AddressForm>, 'address' | 'onSubmit'> {
  isVisible: boolean;
  isAddingAddress: boolean;
  onRequestClose: () => void;
}

/** Saves a found delivery address: its menu opens by the saved address, and the courier needs more than the street. */
export function CompleteAddressFormModal({
  address,
  isVisible,
  isAddingAddress,
  onRequestClose,
  onSubmit,
}: CompleteAddressFormModalProps) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  const { addresses = [] } = useCustomer().customer;
  return (
    <Modal
      visible={isVisible}
      size={match(['full', 'small'])}
      fitHeight
      accessibilityLabel={formatMessage({ id: 'YhALb7', defaultMessage: 'Complete address form' })}
      onRequestClose={onRequestClose}
    >
      <CompleteAddressFormHeader onGoBack={useModalClearNoticeBannersOnClose(onRequestClose)} />
      <AddressForm
        address={address}
        customerAddresses={addresses}
        disableAddress
        isLoading={isAddingAddress}
        submitCta={formatMessage({ id: 'ZYFxlp', defaultMessage: 'Save & continue' })}
        onSubmit={onSubmit}
      />
    </Modal>
  );
}
