import { Redirect, useLocalSearchParams } from 'expo-router';

import type * as GalleryModule from '@/plinth/gallery/Gallery';

// Asked for this way, the bundler leaves the gallery out of the shipped app.
const gallery: typeof GalleryModule | undefined = __DEV__ ? require('@/plinth/gallery/Gallery') : undefined;

export default function GalleryRoute() {
  const { family } = useLocalSearchParams<{ family?: string }>();
  return gallery ? <gallery.Gallery initialTitle={family} /> : <Redirect href="/" />;
}
