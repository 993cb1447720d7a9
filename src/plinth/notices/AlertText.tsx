import { BodyText, type BodyTextProps } from '../text/BodyText';

export function AlertText(props: BodyTextProps) {
  return <BodyText sizeMatch={['14']} {...props} />;
}
