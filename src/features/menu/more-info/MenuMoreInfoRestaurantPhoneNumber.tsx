import { useIntl } from 'react-intl';

import { usePhoneNumberTools } from '@/plinth/fields/phone-number/usePhoneNumberTools';

import { MenuMoreInfoText } from './MenuMoreInfoText';

export function MenuMoreInfoRestaurantPhoneNumber({ phoneNumber }: { phoneNumber: string }) {
  const { formatMessage } = useIntl();
  const tools = usePhoneNumberTools();
  const national = tools?.formatAndMinifyPhoneNumber(phoneNumber) ?? phoneNumber;
  return (
    <MenuMoreInfoText>
      {formatMessage({ id: 'd7dNOw', defaultMessage: 'Call: {phone_number}' }, { phone_number: national })}
    </MenuMoreInfoText>
  );
}
