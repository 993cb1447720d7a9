/*
 * Lists saved addresses as rows that can be pressed, followed by a row to add another. The list
 * keeps no state: it reports the chosen id, or the wish to add, to its caller. `describePlace`
 * builds the text under each row's title.
 */
import { useIntl } from 'react-intl';

import { capitalizeFirstLetter } from '@/common/text/text';
import { getAddressTypeFromAddress } from '@/domain/addresses/rules/AddressFormValues';
import { AccountScreenBorderedSection } from '@/features/account/AccountPage';
import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';
import { ListAction, ListActionPressable } from '@/plinth/lists';
import { VStack } from '@/plinth/stacks';
import { theme } from '@/plinth/theme';

/**
 * The keys must cover each result of `getAddressTypeFromAddress`, which picks the icon of a named
 * address.
 */
const icons = { home: 'IconHomeStrokeSm', work: 'IconWorkStrokeSm', custom: 'IconCustomStrokeSm' } as const;

interface AddressListProps {
  items: readonly AddressFragment[];
  onSelectItem: (addressId: string) => void;
  onSelectAdd: () => void;
}

/** The saved addresses, and the way to one more. */
export function AddressList({ items, onSelectItem, onSelectAdd }: AddressListProps) {
  const { formatMessage } = useIntl();
  const addLabel = formatMessage({ id: 'addressesAddNew', defaultMessage: 'Add new address' });
  return (
    <AccountScreenBorderedSection>
      <VStack gap={0} hasDivider dividerColor={theme.colors.LIGHT}>
        {items.map((address) => {
          // A missing name is treated like an empty one: the row then shows the street as its
          // title and the pickup icon.
          const name = address.name ?? '';
          return (
            <ListActionPressable
              key={address.id}
              testID={`addresses.${name}-card-pressable`}
              accessibilityRole="link"
              iconName={name ? icons[getAddressTypeFromAddress(address)] : 'IconPickupStrokeSm'}
              title={name ? capitalizeFirstLetter(name) : address.street}
              withCaret
              accessibilityLabel={formatMessage(
                { id: 'addressesAddressLabel', defaultMessage: 'Select {address} address' },
                { address: name || address.street },
              )}
              onPress={() => onSelectItem(address.id)}
            >
              <ListAction.Text>{describePlace(address)}</ListAction.Text>
            </ListActionPressable>
          );
        })}
        <ListActionPressable
          testID="account.edit-address.add"
          accessibilityRole="link"
          iconName="IconAdd"
          title={addLabel}
          withCaret
          accessibilityHint={formatMessage({ id: 'addressesTitle', defaultMessage: 'Addresses' })}
          onPress={onSelectAdd}
        />
      </VStack>
    </AccountScreenBorderedSection>
  );
}

/** In up to three lines, without those that would be empty. */
export function describePlace({ street, secondaryStreet, city, state, zipCode }: AddressFragment): string {
  // Filtering before joining leaves no stray separators: without a state, '10014' stands alone,
  // with no space before it.
  const region = [state, zipCode].filter(Boolean).join(' ');
  // 'New York' and 'NY 10014' become 'New York, NY 10014'. If the city is missing, the comma goes
  // too.
  const town = [city, region].filter(Boolean).join(', ');
  // With an empty second street line, '48 Perry St' is followed directly by the town, which makes
  // two lines.
  return [street, secondaryStreet, town].filter(Boolean).join('\n');
}
