/*
 * Draws the illustration in a fixed square; `contain` shows all of it, so a wide one leaves space
 * above and below.
 */
import { StyleSheet } from 'react-native';

import { IllusDressing_1 } from '@/plinth/illustrations';
import { Image, type ImageSource } from '@/plinth/images';

export function NotFoundViewImage({ illustration = IllusDressing_1 }: { illustration?: ImageSource }) {
  return <Image source={illustration} contentFit="contain" style={styles.picture} />;
}

const styles = StyleSheet.create({ picture: { width: 200, height: 200 } });
