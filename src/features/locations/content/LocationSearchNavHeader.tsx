/*
 * Draws a title with a close button, which runs the caller's onClose or else navigates back.
 */
import { useIntl } from 'react-intl';

import { useNavigateBack } from '@/domain/navigation/useNavigateBack';
import { CustomNavigationHeader } from '@/plinth/headers';

/** Names a search inside a dialog, and closes it. */
export function LocationSearchNavHeader({ onClose }: { onClose?: () => void }) {
  const { formatMessage } = useIntl();
  // Called even when onClose is given, since a hook may not depend on a condition; the choice is
  // made at the button.
  const goBack = useNavigateBack();
  // The empty list of edges asks for no safe area padding in the bar.
  return (
    <CustomNavigationHeader.Container palette="cream" safeAreaEdges={[]}>
      <CustomNavigationHeader.Text sizeMatch={['22']}>
        {formatMessage({ id: '+quC6S', defaultMessage: 'Select your location' })}
      </CustomNavigationHeader.Text>
      <CustomNavigationHeader.Button.Right
        name="IconClose"
        accessibilityLabel={formatMessage({ id: 'SYom8u', defaultMessage: 'Close' })}
        onPress={onClose ?? goBack}
      />
    </CustomNavigationHeader.Container>
  );
}
