/*
 * Shows the film in a plain video element, whose load and error events set the status that the
 * cover follows, while isActive decides whether playFilm runs on it.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FilmCover, type FilmStatus } from './FilmCover';
import type { FilmProps } from './FilmProps';
import { playFilm } from './playFilm';

/** The browser plays films by itself. */
export function Film({ url, alt, isActive, still }: FilmProps) {
  const player = useRef<HTMLVideoElement>(null);
  const [status, setStatus] = useState<FilmStatus>('loading');
  // React fills the ref before it runs effects, so the element is there on the first run.
  useEffect(() => (isActive && player.current ? playFilm(player.current) : undefined), [isActive]);
  return (
    <View style={StyleSheet.absoluteFill}>
      <video
        ref={player}
        src={url}
        aria-label={alt}
        loop
        muted
        playsInline
        preload="auto"
        onLoadedData={() => setStatus('ready')}
        onError={() => setStatus('failed')}
        style={{ width: '100%', height: '100%', objectFit: 'cover' }}
      />
      <FilmCover status={status} still={still} />
    </View>
  );
}
