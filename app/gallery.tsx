import { Redirect, useLocalSearchParams } from 'expo-router';

import type * as GalleryModule from '@/plinth/gallery/Gallery';

// Because of `__DEV__`, the bundler leaves the gallery out of the shipped app.
const gallery: typeof GalleryModule | undefined = __DEV__ ? require('@/plinth/gallery/Gallery') : undefined;
const features = __DEV__ ? require.context('../src/features', true, /\.gallery\.tsx$/) : undefined;
const otherFamilies = features?.keys().map((path) => features<GalleryModule.FamilyPage>(path));

export default function GalleryRoute() {
  const { family } = useLocalSearchParams<{ family?: string }>();
  return gallery ? <gallery.Gallery initialTitle={family} otherFamilies={otherFamilies} /> : <Redirect href="/" />;
}
