import { StyleSheet, View } from 'react-native';

import { useUniqueNativeID } from '../theme/useUniqueNativeID';
import type { PlatformImageProps } from './ImageSource';

/** A box that has its size before the picture is there, and the browser's own image in it. */
export function PlatformImage({
  source,
  alt = '',
  contentFit = 'cover',
  contentPosition,
  tintColor,
  priority = 'normal',
  transition = 0,
  onLoad,
  onError,
  onLoadEnd,
  style,
  ...props
}: PlatformImageProps) {
  const tintId = useUniqueNativeID('tint');
  const address = typeof source === 'object' ? source.uri : source?.toString();
  return (
    <View {...props} style={[styles.box, style]}>
      {tintColor && <Tint id={tintId} color={tintColor} />}
      {source ? (
        <img
          // Another picture starts anew: the last one must not stand in for it.
          key={address}
          alt={alt}
          loading={priority === 'high' ? 'eager' : 'lazy'}
          fetchPriority={priority === 'normal' ? 'auto' : priority}
          decoding="async"
          draggable={false}
          src={address}
          onLoad={({ currentTarget }) => {
            // Set on the element: a menu full of pictures is not drawn again for each that arrives.
            currentTarget.style.opacity = '1';
            onLoad?.();
            onLoadEnd?.();
          }}
          onError={() => {
            onError?.();
            onLoadEnd?.();
          }}
          style={{
            position: 'absolute',
            width: '100%',
            height: '100%',
            objectFit: contentFit,
            objectPosition: contentPosition,
            filter: tintColor && `url("#${tintId}")`,
            opacity: 0,
            transition: `opacity ${transition}ms`,
          }}
        />
      ) : null}
    </View>
  );
}

function Tint({ id, color }: { id: string; color: string }) {
  return (
    <svg width={0} height={0} style={{ position: 'absolute' }} aria-hidden>
      <filter id={id}>
        <feFlood floodColor={color} />
        <feComposite in2="SourceAlpha" operator="in" />
      </filter>
    </svg>
  );
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
