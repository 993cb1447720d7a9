import { type Href, useRouter } from 'expo-router';
import { useIntl } from 'react-intl';

import { HeaderButton, HeaderRow } from './HeaderItems';

type Props = {
  /** The screen that the button opens when there is none below, for example after a link from outside. */
  fallbackHref?: Href;
  /** Is called instead of leaving the screen. */
  onPress?: () => void;
  accessibilityLabel?: string;
};

/** The back button of a header. */
export function DefaultHeaderLeft({ fallbackHref = '/', onPress, accessibilityLabel }: Props) {
  const { formatMessage } = useIntl();
  const router = useRouter();

  const leave = () => {
    if (router.canGoBack()) router.back();
    else if (router.canDismiss()) router.dismissTo(fallbackHref);
    else router.navigate(fallbackHref);
  };

  return (
    <HeaderRow>
      <HeaderButton
        name="IconArrowLeft"
        palette="muted"
        accessibilityLabel={accessibilityLabel ?? formatMessage({ id: 'zIvoP/', defaultMessage: 'Go back' })}
        onPress={onPress ?? leave}
      />
    </HeaderRow>
  );
}
