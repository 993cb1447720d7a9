import { Text } from 'react-native';

import { TextLink, type TextLinkProps } from './TextLink';

type TextLinkifyProps = Omit<TextLinkProps, 'href' | 'children'> & { children: string };

/** The mark that ends a sentence is not part of an address. */
const addresses = /((?:https?:\/\/|www\.)[^\s<>()]*[^\s<>().,;:!?'"]|[\w.+-]+@[\w-]+(?:\.[\w-]+)+)/i;

function getHref(address: string): string {
  if (/^https?:/i.test(address)) return address;
  return address.includes('@') ? `mailto:${address}` : `https://${address}`;
}

function splitAtAddresses(text: string) {
  let position = 0;
  return text.split(addresses).map((part, index) => {
    const key = position;
    position += part.length;
    // `split` puts the addresses that it finds between the other parts, so every second part is one.
    return { key, part, href: index % 2 === 1 ? getHref(part) : undefined };
  });
}

/** A text in which web and mail addresses are links. The other props apply to these links. */
export function TextLinkify({ children, ...props }: TextLinkifyProps) {
  return splitAtAddresses(children).map(({ key, part, href }) =>
    href ? (
      <TextLink key={key} {...props} href={href}>
        {part}
      </TextLink>
    ) : (
      <Text key={key}>{part}</Text>
    ),
  );
}
