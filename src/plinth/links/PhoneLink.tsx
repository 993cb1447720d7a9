import { openUrl } from '@/device/links/openUrl';

import { TextLink, type TextLinkProps } from './TextLink';

export type PhoneLinkProps = Omit<TextLinkProps, 'href' | 'onPress'> & {
  phoneNumber: string;
  /** What the phone does with the number: "tel" or "sms". */
  protocol: string;
  /** Shown when no app can open the number. */
  alertLabel?: string;
};

export function PhoneLink({
  phoneNumber,
  protocol,
  alertLabel = 'Something went wrong, try again later.',
  ...props
}: PhoneLinkProps) {
  return <TextLink {...props} onPress={() => openUrl(`${protocol}:${phoneNumber}`, alertLabel)} />;
}
