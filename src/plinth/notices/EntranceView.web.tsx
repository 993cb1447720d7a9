import { useLayoutEffect, useRef } from 'react';
import { type HostInstance, View } from 'react-native';

import { useReduceMotionStatus } from '../motion/useReduceMotionStatus';
import { ENTRANCE_CURVE, ENTRANCE_DURATION, type EntranceViewProps } from './EntranceViewProps';

/** The browser itself moves the view. All pages have banners, and so needn't load the animation library. */
export function EntranceView({
  from: { opacity, transform },
  duration = ENTRANCE_DURATION,
  curve = ENTRANCE_CURVE,
  style,
  ref,
  ...props
}: EntranceViewProps) {
  const ownRef = useRef<HostInstance>(null);
  const view = ref ?? ownRef;
  const status = useReduceMotionStatus();
  const easing = `cubic-bezier(${curve})`;

  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (status !== 'disabled' || !(element instanceof Element)) return;
    const start = { ...(opacity !== undefined && { opacity }), ...(transform !== undefined && { transform }) };
    const animation = element.animate?.([start, {}], { duration, easing });
    return () => animation?.cancel();
  }, [view, status, opacity, transform, duration, easing]);

  return <View ref={view} style={[style, status === 'undetermined' && { opacity, transform }]} {...props} />;
}
