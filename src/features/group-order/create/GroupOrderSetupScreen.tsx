import { useLocalSearchParams, useRouter } from 'expo-router';
import { useFormState } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { useClient } from 'urql';

import { capitalizeFirstLetter } from '@/common/text/text';
import { useCheckIfStillHere } from '@/device/useCheckIfStillHere';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import type { CreateOrderInput } from '@/order-api/schemaTypes.generated';
import { Button } from '@/plinth/buttons';
import { Form } from '@/plinth/forms';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { TITLES } from '@/ui/headers/routeTitles';

import { GroupOrderGate } from '../kit/GroupOrderGate';
import { GroupOrderLocationInfoPressable, groupOrderLocationTitle } from '../kit/GroupOrderLocationInfo';
import {
  GROUP_ORDER_FADE_HEIGHT,
  GroupOrderLoading,
  GroupOrderModal,
  GroupOrderModalCloseButton,
  GroupOrderModalContent,
  GroupOrderModalContentBlock,
  GroupOrderModalFooter,
  GroupOrderModalScrollView,
} from '../kit/GroupOrderModal';
import { createGroupOrder, findLateOrder } from './createGroupOrder';
import {
  type GroupOrderLocation,
  type GroupOrderPlace,
  useGroupOrderLocationDetails,
} from './useGroupOrderLocationDetails';
import { type GroupOrderSetupForm, useGroupOrderSetupForm } from './useGroupOrderSetupForm';

const messages = {
  close: { id: 'group-ordering.close', defaultMessage: 'Close group ordering' },
  title: TITLES.groupOrderSetupTitle,
  subtitle: {
    id: 'group-ordering.subtitle',
    defaultMessage: 'Confirm your group order details and send invites.',
  },
  details: { id: 'group-ordering.details', defaultMessage: 'Details' },
  orderName: { id: 'group-ordering.orderName', defaultMessage: 'Group order name' },
  hostName: { id: 'group-ordering.hostName', defaultMessage: 'Your name' },
  hostNameHint: { id: 'group-ordering.hostNameHint', defaultMessage: 'Your name, shown to your group' },
  chooseLocation: TITLES.groupOrderLocationSearchTitle,
  sendInvites: { id: 'group-ordering.sendInvites', defaultMessage: 'Send invites' },
  failure: { id: 'group-ordering.createFailure', defaultMessage: 'Unable to create group order' },
  outcomeUnknown: {
    id: 'group-ordering.createOutcomeUnknown',
    defaultMessage: 'We have not heard back about your group order. Please try again in a moment.',
  },
} as const;

/** The form in which a host names a group order and chooses its place. */
export function GroupOrderSetupScreen() {
  return (
    <GroupOrderGate>
      <GroupOrderSetupScreenContent />
    </GroupOrderGate>
  );
}

function GroupOrderSetupScreenContent() {
  const close = useNavigateBack();
  const details = useGroupOrderLocationDetails(useLocalSearchParams<GroupOrderPlace & Record<string, string>>());
  const setupForm = useGroupOrderSetupForm();
  return (
    <GroupOrderModal onClose={close}>
      {details?.isFetching ? <GroupOrderLoading /> : <GroupOrderSetup {...details} {...setupForm} onClose={close} />}
    </GroupOrderModal>
  );
}

interface GroupOrderSetupProps extends Partial<Omit<GroupOrderLocation, 'isFetching'>>, GroupOrderSetupForm {
  onClose: () => void;
}

function GroupOrderSetup({ form, rules, maxLengths, onClose, ...details }: GroupOrderSetupProps) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const createOrder = useCreateOrder();
  const { control } = form;
  const { errors, isSubmitting, isValid } = useFormState({ control });
  const { orderChannel, location, deliveryOrderDetail } = details;
  const chooseLocation = formatMessage(messages.chooseLocation);
  const place = [location?.label, location?.address, location?.secondaryAddress].filter(Boolean).join(', ');

  const submit = form.handleSubmit((multipartyOrderDetails) =>
    createOrder({ restaurantId: location?.restaurant.id, deliveryOrderDetail, multipartyOrderDetails }),
  );
  const field = {
    control,
    disabled: isSubmitting,
    hideSubmitButton: true,
    clearButtonType: 'icon',
    autoCapitalize: 'words',
  } as const;
  return (
    <GroupOrderModalContent>
      <GroupOrderModalScrollView contentContainerStyle={styles.page}>
        <GroupOrderModalContentBlock style={styles.heading}>
          <View style={styles.topRow}>
            <GroupOrderModalCloseButton
              palette="muted"
              accessibilityLabel={formatMessage(messages.close)}
              onPress={onClose}
            />
            <DisplayText sizeMatch={['32', '40']} role="heading" aria-level={1} style={styles.title}>
              {formatMessage(messages.title)}
            </DisplayText>
          </View>
          <BodyText sizeMatch={['16']}>{formatMessage(messages.subtitle)}</BodyText>
        </GroupOrderModalContentBlock>
        <GroupOrderModalContentBlock style={styles.section}>
          <BodyText sizeMatch={['18']} bold role="heading" aria-level={2}>
            {formatMessage(messages.details)}
          </BodyText>
          <Form.TextFieldWithBackground
            {...field}
            name="orderName"
            rules={rules.orderName}
            maxLength={maxLengths.orderName}
            placeholder={formatMessage(messages.orderName)}
            accessibilityLabel={formatMessage(messages.orderName)}
          />
          <Form.TextFieldWithBackground
            {...field}
            name="hostName"
            rules={rules.name}
            maxLength={maxLengths.name}
            label={formatMessage(messages.hostName)}
            // An error replaces the hint, so that the content below doesn't move.
            hideNoticeSpace
            helperText={errors.hostName ? undefined : formatMessage(messages.hostNameHint)}
          />
        </GroupOrderModalContentBlock>
        <View style={styles.divider} />
        <GroupOrderModalContentBlock style={styles.section}>
          <BodyText sizeMatch={['18']} bold role="heading" aria-level={2}>
            {formatMessage(groupOrderLocationTitle, { channel: orderChannel })}
          </BodyText>
          <GroupOrderLocationInfoPressable
            accessibilityLabel={place ? `${chooseLocation}: ${place}` : chooseLocation}
            orderChannel={orderChannel}
            // An address may have a name such as "home".
            label={capitalizeFirstLetter(location?.label || chooseLocation)}
            address={location?.address}
            secondaryAddress={location?.secondaryAddress}
            disabled={isSubmitting}
            onPress={() => router.navigate('/group-ordering/create/search-location')}
          />
        </GroupOrderModalContentBlock>
      </GroupOrderModalScrollView>
      <GroupOrderModalFooter>
        <Button
          size="large-wide"
          width="100%"
          disabled={!isSubmitting && (!isValid || !location)}
          isLoading={isSubmitting}
          onPress={() => submit()}
        >
          {formatMessage(messages.sendInvites)}
        </Button>
      </GroupOrderModalFooter>
    </GroupOrderModalContent>
  );
}

type OrderToCreate = Omit<CreateOrderInput, 'restaurantId'> & { restaurantId?: string };

/** Gives a function that creates the order and opens its invitation. The order becomes the host's cart. */
function useCreateOrder(): (order: OrderToCreate) => Promise<void> {
  const { formatMessage } = useIntl();
  const client = useClient();
  const router = useRouter();
  const checkIfStillHere = useCheckIfStillHere();
  const { push, remove } = useNoticeBannersStackContext();
  const banner = { id: 'group-order-create-error-banner', palette: 'caution' } as const;

  const invite = (joinCode: string) => {
    remove(banner.id);
    const share = { pathname: '/group-ordering/share', params: { joinCode } } as const;
    // When the host has already closed this screen, the invitation opens above the current one.
    if (checkIfStillHere()) router.replace(share);
    else router.navigate(share);
  };

  return async ({ restaurantId, ...details }) => {
    const id = Number(restaurantId ?? 0);
    if (id === 0) return;
    remove(banner.id);
    const creation = Number.isFinite(id) ? await createGroupOrder(client, { ...details, restaurantId: id }) : {};
    // The host has closed this form, and sent another one.
    if (!creation) return;
    const { joinCode, isUnknown } = creation;
    if (joinCode) {
      invite(joinCode);
    } else if (isUnknown) {
      push({ ...banner, text: formatMessage(messages.outcomeUnknown) }, true);
      // This doesn't wait for the order, so that the host can use the form again.
      findLateOrder(client).then((lateCode) => lateCode && invite(lateCode));
    } else {
      push({ ...banner, text: formatMessage(messages.failure), autoHideTimeout: 1800 }, true);
    }
  };
}

const styles = StyleSheet.create({
  page: { paddingTop: theme.spacing[4], paddingBottom: GROUP_ORDER_FADE_HEIGHT },
  heading: { gap: theme.spacing[2], paddingBottom: theme.spacing[6] },
  // The close button comes first in the focus order, for keyboard and screen reader users.
  topRow: { flexDirection: 'row-reverse', alignItems: 'center', gap: theme.spacing[4] },
  title: { flex: 1 },
  section: { gap: theme.spacing[3] },
  divider: {
    height: theme.spacing[2],
    marginVertical: theme.spacing[4],
    backgroundColor: theme.colors.OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
});
