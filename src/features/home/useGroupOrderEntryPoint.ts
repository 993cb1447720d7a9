import { useIsFocused, useRouter } from 'expo-router';
import { useState } from 'react';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useGroupOrderingContent } from '@/domain/group-order/useGroupOrderingContent';
import { useTelemetry } from '@/domain/telemetry/telemetry';

/** Opens a group order, after the brand's introduction if there is one. */
export function useGroupOrderEntryPoint() {
  const router = useRouter();
  const { track } = useTelemetry();
  const isFocused = useIsFocused();
  const isEnabled = useFeatureFlag('DEZO-5355-order-group-ordering-enabled');
  const { isFetching, mappedContent } = useGroupOrderingContent({ pause: !isFocused });
  const { visible, wasShown, show, hide, complete } = useGroupOrderIntroState({
    onShow: () => track('group_ordering.intro.shown'),
    onComplete: () => router.navigate('/group-ordering/create'),
  });
  // Only the first visit waits for the content, unless a dialog covers it. Others refresh it in the background.
  const [isLoading, setIsLoading] = useState(isEnabled && isFocused);
  if (isLoading && isFocused && !isFetching) setIsLoading(false);

  return {
    isEnabled,
    isLoading,
    label: mappedContent.entryPointCtaLabel,
    open() {
      track('group_ordering.entry_point.tapped');
      if (mappedContent.introCards.length > 0) show();
      else complete();
    },
    intro: wasShown && {
      visible,
      content: mappedContent,
      onPrimaryCtaPress: () => track('group_ordering.intro.primary_cta.tapped'),
      onSecondaryCtaPress() {
        track('group_ordering.intro.secondary_cta.tapped');
        track('group_ordering.intro.dismissed');
        hide();
      },
      onStartOrder() {
        track('group_ordering.intro.primary_cta.tapped');
        track('group_ordering.intro.dismissed');
        complete();
      },
    },
  };
}

interface GroupOrderIntroCallbacks {
  onShow: () => void;
  onComplete: () => void;
}

/** Whether the introduction is open. It counts as completed only when the guest has gone through to its end. */
function useGroupOrderIntroState({ onShow, onComplete }: GroupOrderIntroCallbacks) {
  const [visible, setVisible] = useState(false);
  const [wasShown, setWasShown] = useState(false);
  return {
    visible,
    wasShown,
    show() {
      setVisible(true);
      setWasShown(true);
      onShow();
    },
    hide: () => setVisible(false),
    complete() {
      setVisible(false);
      onComplete();
    },
  };
}
