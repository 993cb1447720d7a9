import { type Href, useRouter } from 'expo-router';
import { useIntl } from 'react-intl';

import { HeaderButton, HeaderRow } from './HeaderItems';

type Props = {
  /** Where the button leads when nothing lies below the screen, as after a link from outside. */
  fallbackHref?: Href;
  /** In place of leaving the screen. */
  onPress?: () => void;
  accessibilityLabel?: string;
};

/** The way back, as headers show it. */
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
