import { BodyText } from '@/plinth/text';

import type { HomeTextProps } from './HomeEyebrowText';

export function HomeInfoText({ text, fontColor }: HomeTextProps) {
  return (
    <BodyText sizeMatch={['14', '16']} style={{ color: fontColor }}>
      {text}
    </BodyText>
  );
}
