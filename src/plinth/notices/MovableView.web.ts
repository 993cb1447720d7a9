/** Browsers have transitions of their own, so pages with banners needn't load the animation library. */
export { View as MovableView } from 'react-native';
