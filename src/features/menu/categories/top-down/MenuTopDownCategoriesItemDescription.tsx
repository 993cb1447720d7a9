import { BodyText, type BodyTextProps } from '@/plinth/text';

export function MenuTopDownCategoriesItemDescription(props: BodyTextProps) {
  return <BodyText sizeMatch={['14']} {...props} />;
}
