import { BodyText, type BodyTextProps } from '@/plinth/text';

export function MenuMoreInfoText(props: BodyTextProps) {
  return <BodyText sizeMatch={['16']} {...props} />;
}
