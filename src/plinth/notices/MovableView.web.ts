/** The browser knows transitions by itself: pages with nothing but banners do without the animation library. */
export { View as MovableView } from 'react-native';
