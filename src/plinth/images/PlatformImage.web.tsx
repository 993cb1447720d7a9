import { StyleSheet, View } from 'react-native';

import { useUniqueNativeID } from '../theme/useUniqueNativeID';
import type { PlatformImageProps } from './ImageSource';

/** A box that has its size before the picture has loaded, with the browser's own image inside. */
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
          // With a new address, the element is mounted again, so that the previous picture disappears at once.
          key={address}
          alt={alt}
          loading={priority === 'high' ? 'eager' : 'lazy'}
          fetchPriority={priority === 'normal' ? 'auto' : priority}
          decoding="async"
          draggable={false}
          src={address}
          onLoad={({ currentTarget }) => {
            // The style is set on the element, so that a menu doesn't render again for each picture that loads.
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
