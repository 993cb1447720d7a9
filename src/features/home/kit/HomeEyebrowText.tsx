/*
 * Draws small text in the given color; HomeHeroText and HomeInfoText share its props type.
 */
import { BodyText } from '@/plinth/text';

export type HomeTextProps = { text: string; fontColor: string };

export function HomeEyebrowText({ text, fontColor }: HomeTextProps) {
  return (
    <BodyText sizeMatch={['18', '24']} style={{ color: fontColor }}>
      {text}
    </BodyText>
  );
}
