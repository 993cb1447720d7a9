import { StyleSheet } from 'react-native';

import { BodyText } from '@/plinth/text';

import type { HomeTextProps } from './HomeEyebrowText';

export function HomeInfoText({ text, fontColor }: HomeTextProps) {
  return (
    <BodyText sizeMatch={['14', '16']} style={[styles.column, { color: fontColor }]}>
      {text}
    </BodyText>
  );
}

/** A picture may reach up beside the texts, on the right. */
const styles = StyleSheet.create({ column: { maxWidth: '72%' } });
