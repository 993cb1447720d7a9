import { TextLink, type TextLinkProps } from '@/plinth/links';

export function MenuMoreInfoTextLink(props: TextLinkProps) {
  return <TextLink sizeMatch={['16']} underline {...props} />;
}
