/*
 * Plays a looping film without controls, under a cover that follows the player's state. The
 * player's status events are translated into the cover's own statuses, while isActive decides
 * whether playFilm runs.
 */
import { useEvent } from 'expo';
import { useVideoPlayer, type VideoPlayerStatus, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { FilmCover, type FilmStatus } from './FilmCover';
import type { FilmProps } from './FilmProps';
import { playFilm } from './playFilm';

const statuses: Readonly<Record<VideoPlayerStatus, FilmStatus>> = {
  idle: 'loading',
  loading: 'loading',
  readyToPlay: 'ready',
  error: 'failed',
};

/** A silent film that fills its box. */
export function Film({ url, alt, isActive, still }: FilmProps) {
  // The device keeps a copy, so that the same film isn't downloaded twice.
  const player = useVideoPlayer({ uri: url, useCaching: true }, (fresh) => {
    fresh.loop = true;
    fresh.muted = true;
  });
  // The player's present status serves until the first event arrives.
  const { status } = useEvent(player, 'statusChange', { status: player.status });
  // What playFilm returns becomes the effect's cleanup, which runs when the film turns inactive,
  // the player changes or the view is removed.
  useEffect(() => (isActive ? playFilm(player) : undefined), [isActive, player]);
  return (
    <View accessible role="img" aria-label={alt} style={StyleSheet.absoluteFill}>
      <VideoView player={player} nativeControls={false} contentFit="cover" style={StyleSheet.absoluteFill} />
      <FilmCover status={statuses[status]} still={still} />
    </View>
  );
}
