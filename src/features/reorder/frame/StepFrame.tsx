import { useNavigation } from 'expo-router';
import { type ReactNode, useLayoutEffect } from 'react';
import { useIntl } from 'react-intl';

import { useNavigationActions } from '@/domain/reorder/steps/useNavigationActions';
import type { TransparentModalProps } from '@/plinth/modals';
import { useResponsive } from '@/plinth/theme';
import { type HeaderItem, HeaderTitleRow } from '@/ui/headers/HeaderItems';
import { useHeaderLeft } from '@/ui/headers/useHeaderLeft';
import { useHeaderRight } from '@/ui/headers/useHeaderRight';
import { TransparentModal } from '@/ui/modal/TransparentModal';

import { reorderMessages } from '../reorderMessages';
import { StepArea } from './StepArea';

interface StepFrameProps extends Pick<TransparentModalProps, 'children' | 'fitHeight' | 'size' | 'testID' | 'onClose'> {
  /** The step's name for screen readers. */
  label: string;
  /** The title of the header, which only phones have. */
  title?: ReactNode;
}

/** The screen of a step. On phones it is a page, and otherwise a dialog, which is large by default. */
export function StepFrame({ label, title, size = 'large', fitHeight, children, ...props }: StepFrameProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  useReorderHeader(title);
  return (
    <TransparentModal
      {...props}
      accessibilityLabel={isXS ? undefined : label}
      size={isXS ? 'full' : size}
      fitHeight={!isXS && fitHeight}
      mobileEdges={['bottom']}
    >
      <StepArea label={label}>{children}</StepArea>
    </TransparentModal>
  );
}

/** Sets the header that a step has on phones: the back and close buttons and, if there is one, the title. */
function useReorderHeader(title?: ReactNode): void {
  const { formatMessage } = useIntl();
  const navigation = useNavigation();
  const { onBack, onClose } = useNavigationActions();
  const accessibilityHint = formatMessage(reorderMessages.homeNavigation);

  const back: HeaderItem = {
    key: 'back',
    icon: 'IconArrowLeft',
    testID: 'location.search-bar.back-button',
    accessibilityLabel: formatMessage(reorderMessages.reorderBack),
    accessibilityHint,
    onPress: onBack,
  };
  const close: HeaderItem = {
    key: 'close',
    icon: 'IconClose',
    testID: 'location.search-bar.close-button',
    accessibilityLabel: formatMessage(reorderMessages.reorderClose),
    accessibilityHint,
    onPress: onClose,
  };
  const headerLeft = useHeaderLeft({ items: onBack ? [back] : [] });
  const headerRight = useHeaderRight({ items: [close] });

  useLayoutEffect(() => {
    const headerTitle = () => title && <HeaderTitleRow>{title}</HeaderTitleRow>;
    navigation.setOptions({ headerTitle, headerLeft, headerRight });
  }, [navigation, title, headerLeft, headerRight]);
}
