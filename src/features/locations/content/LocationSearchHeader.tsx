/*
 * Draws the bar from a back arrow, the order type picker and a close button. The bar keeps no
 * search state: it hands the search actor on to the picker, which reads and changes the search
 * itself. The arrow runs onBack when given or else steps back through the router, while the cross
 * goes through useNavigateBack.
 */
import { useCanGoBack, useRouter } from 'expo-router';
import { useIntl } from 'react-intl';

import { useNavigateBack } from '@/domain/navigation/useNavigateBack';
import { CustomNavigationHeader } from '@/plinth/headers';

import { LocationSearchTypePicker } from '../field/LocationSearchTypePicker';
import type { LocationSearchViewProps } from '../LocationSearchViewProps';

interface LocationSearchHeaderProps extends Pick<LocationSearchViewProps, 'locationSearchActorRef'> {
  /** Where the arrow leads, if not to the screen below. */
  onBack?: () => void;
}

/** The bar at the top of a phone's search. */
export function LocationSearchHeader({ onBack, ...props }: LocationSearchHeaderProps) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  // With neither onBack nor a screen to return to, the arrow is left out; the cross stays.
  const canGoBack = useCanGoBack();
  const close = useNavigateBack();
  return (
    <CustomNavigationHeader.Container transition="gradient">
      {(onBack || canGoBack) && (
        <CustomNavigationHeader.Button.Left
          name="IconArrowLeft"
          accessibilityLabel={formatMessage({ id: 'YElZhl', defaultMessage: 'Go back' })}
          onPress={onBack ?? (() => router.back())}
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
