import { useCanGoBack, useRouter } from 'expo-router';
import { useIntl } from 'react-intl';

import { useNavigateBack } from '@/domain/navigation/useNavigateBack';
import { CustomNavigationHeader } from '@/plinth/headers';

import { LocationSearchTypePicker } from '../field/LocationSearchTypePicker';
import type { LocationSearchViewProps } from '../LocationSearchViewProps';

/** The bar at the top of a phone's search. */
export function LocationSearchHeader(props: Pick<LocationSearchViewProps, 'locationSearchActorRef'>) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const canGoBack = useCanGoBack();
  const close = useNavigateBack();
  return (
    <CustomNavigationHeader.Container transition="gradient">
      {canGoBack && (
        <CustomNavigationHeader.Button.Left
          name="IconArrowLeft"
          accessibilityLabel={formatMessage({ id: 'YElZhl', defaultMessage: 'Go back' })}
          onPress={() => router.back()}
        />
      )}
      <LocationSearchTypePicker {...props} />
      <CustomNavigationHeader.Button.Right
        name="IconClose"
        accessibilityLabel={formatMessage({ id: 'CkrWmK', defaultMessage: 'Close' })}
        onPress={close}
      />
    </CustomNavigationHeader.Container>
  );
}
