import { useIsFocused, useRouter } from 'expo-router';
import { useState } from 'react';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useGroupOrderingContent } from '@/domain/group-order/useGroupOrderingContent';
import { useTelemetry } from '@/domain/telemetry/telemetry';

/** The way to a group order, past the cards by which the brand introduces it, if there are any. */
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
  // Later visits read the content anew behind what is shown. So does the first one below a dialog that a link has opened.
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

/** Only who goes through to the end of the introduction completes it. */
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
