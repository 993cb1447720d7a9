/*
 * Lets a guest confirm a first name and join the group order of an invitation. A press on the
 * button runs the form's checks, then either shows an alert for a delivery order or sends the join
 * mutation through the cart queue. After a successful join the queue is refreshed and the
 * restaurant's menu opens; a failure puts up a banner that the next attempt removes. The submit
 * handler waits for all of this, so the form's `isSubmitting` keeps the field disabled and the
 * button loading meanwhile.
 */
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { useForm, useFormState, useWatch } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';
import { useClient } from 'urql';

import { showAlert } from '@/device/showAlert';
import { useCheckIfStillHere } from '@/device/useCheckIfStillHere';
import { getCartQueue } from '@/domain/cart/cartQueue';
import { useCustomer } from '@/domain/customer/customer';
import { Button } from '@/plinth/buttons';
import { Form } from '@/plinth/forms';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { BodyText, DisplayText, TitleText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { GroupOrderLocationInfo, groupOrderLocationTitle } from '../kit/GroupOrderLocationInfo';
import {
  GROUP_ORDER_FADE_HEIGHT,
  GroupOrderModalContent,
  GroupOrderModalContentBlock,
  GroupOrderModalFooter,
  GroupOrderModalScrollView,
} from '../kit/GroupOrderModal';
import { GroupOrderJoinDocument, type GroupOrderJoinMutation } from './GroupOrderJoin.generated';
import { checkIfDeliveryGroupOrder, type GroupOrderPreview, getLocationDetails } from './joinPreview';

/**
 * `host` is only the first half of the heading, and the order's name follows it: "Ana" and "Team
 * lunch" give "Ana's Team lunch".
 */
const messages = {
  invited: { id: 'group-ordering.join.invited', defaultMessage: "You've been invited to join:" },
  host: { id: 'group-ordering.join.host', defaultMessage: "{host_name}'s" },
  firstName: { id: 'group-ordering.join.firstName', defaultMessage: 'First name' },
  firstNameMissing: { id: 'group-ordering.join.firstNameMissing', defaultMessage: 'First name is required' },
  firstNameTooLong: {
    id: 'group-ordering.join.firstNameTooLong',
    defaultMessage: 'First name must be {max_length} characters or fewer',
  },
  join: { id: 'group-ordering.join.join', defaultMessage: 'Join group order' },
  noDelivery: {
    id: 'group-ordering.join.noDelivery',
    defaultMessage: 'Delivery group orders are not implemented yet.',
  },
  failure: { id: 'group-ordering.join.failure', defaultMessage: 'Unable to join group order' },
  outcomeUnknown: {
    id: 'group-ordering.join.outcomeUnknown',
    defaultMessage: 'We have not heard back about this group order. Please try again in a moment.',
  },
} as const;

/**
 * One limit serves the form rule, its message and the text field, so the three can't drift apart.
 */
const maxLengths = { customerName: 50 } as const;

/** The form for the guest's name. It starts with the account's name. */
function useGroupOrderJoinForm() {
  const { formatMessage } = useIntl();
  const { firstName } = useCustomer().customer;
  // The default is read once, so a later change of the account's name doesn't overwrite what the
  // guest has typed. A missing name becomes an empty string, because the button calls `trim()` on
  // the value.
  const form = useForm({ mode: 'onChange', defaultValues: { customerName: firstName ?? '' } });
  const tooLong = formatMessage(messages.firstNameTooLong, { max_length: maxLengths.customerName });
  // The `required` rule rejects an empty value but lets spaces through. The button's own check on
  // the trimmed name covers that case.
  const rules = {
    customerName: {
      required: formatMessage(messages.firstNameMissing),
      maxLength: { value: maxLengths.customerName, message: tooLong },
    },
  };
  return { form, rules, maxLengths };
}

interface GroupOrderInvitationProps {
  joinCode: string;
  preview: GroupOrderPreview;
  /**
   * Passed in as a finished element, because the screen uses the same one on its error page.
   */
  closeButton: ReactNode;
}

/** The invitation to a group order. It shows the host and the place, and lets the guest join. */
export function GroupOrderInvitation({ joinCode, preview, closeButton }: GroupOrderInvitationProps) {
  const { formatMessage } = useIntl();
  const { form, rules, maxLengths: limits } = useGroupOrderJoinForm();
  const { control } = form;
  const { isSubmitting } = useFormState({ control });
  // Watched so that the button follows each keystroke: two spaces trim to nothing and keep it
  // disabled, "Al" enables it.
  const name = useWatch({ control, name: 'customerName' });
  const join = useJoin(joinCode, preview);
  const location = getLocationDetails({ preview });

  // Runs only after the rules have passed. The join must be awaited here, or `isSubmitting` would
  // turn false before the answer arrives and the guest could press again. A delivery order stops
  // at the alert and sends nothing.
  const submit = form.handleSubmit(async ({ customerName }) => {
    if (checkIfDeliveryGroupOrder({ preview })) showAlert(formatMessage(messages.noDelivery));
    else await join(customerName);
  });
  return (
    <GroupOrderModalContent>
      <GroupOrderModalScrollView contentContainerStyle={styles.page}>
        <GroupOrderModalContentBlock>{closeButton}</GroupOrderModalContentBlock>
        <GroupOrderModalContentBlock role="heading" aria-level={1} style={styles.heading}>
          <TitleText sizeMatch={['24']}>{formatMessage(messages.invited)}</TitleText>
          <DisplayText sizeMatch={['32', '40']}>
            {`${formatMessage(messages.host, { host_name: preview.hostDisplayName })} ${preview.orderDisplayName}`}
          </DisplayText>
        </GroupOrderModalContentBlock>
        <GroupOrderModalContentBlock style={styles.section}>
          <BodyText sizeMatch={['18']} bold role="heading" aria-level={2}>
            {formatMessage(groupOrderLocationTitle, { channel: location.orderChannel })}
          </BodyText>
          <GroupOrderLocationInfo {...location} />
        </GroupOrderModalContentBlock>
        <GroupOrderModalContentBlock>
          <Form.TextFieldWithBackground
            control={control}
            name="customerName"
            rules={rules.customerName}
            maxLength={limits.customerName}
            label={formatMessage(messages.firstName)}
            disabled={isSubmitting}
            hideSubmitButton
            clearButtonType="icon"
            autoCapitalize="words"
          />
        </GroupOrderModalContentBlock>
      </GroupOrderModalScrollView>
      <GroupOrderModalFooter>
        <Button
          size="large-wide"
          width="100%"
          disabled={!name.trim()}
          isLoading={isSubmitting}
          onPress={() => submit()}
        >
          {formatMessage(messages.join)}
        </Button>
      </GroupOrderModalFooter>
    </GroupOrderModalContent>
  );
}

/**
 * A fixed id lets a new attempt find and remove the banner of the one before.
 */
const FAILURE_ID = 'group-order-join-error-banner';

/** Gives a function that joins the order and opens its menu. The order becomes the guest's cart. */
function useJoin(joinCode: string, { restaurant }: GroupOrderPreview): (customerName: string) => Promise<void> {
  const { formatMessage } = useIntl();
  const client = useClient();
  const router = useRouter();
  const checkIfStillHere = useCheckIfStillHere();
  const { push, remove } = useNoticeBannersStackContext();

  // Both a normal join and one noticed late end here. While the invitation is still showing,
  // `dismissTo` takes it off the stack, so going back from the menu doesn't lead to it again.
  const openMenu = (restaurantSlug: string) => {
    const menu = { pathname: '/[restaurantSlug]/menu', params: { restaurantSlug } } as const;
    // A guest who has closed the invitation has still joined the order. So the menu opens above the current screen.
    if (checkIfStillHere()) router.dismissTo(menu);
    else router.navigate(menu);
  };

  // A failed join ends with a banner and a normal return, so the promise alone doesn't tell the
  // caller whether the order was joined.
  return async (customerName) => {
    remove(FAILURE_ID);
    const queue = getCartQueue(client);
    const { happened, data, error } = await queue.run<GroupOrderJoinMutation>({
      document: GroupOrderJoinDocument,
      variables: { input: { joinCode, customerName } },
      // Judges by the carts and not by the mutation's answer: the id must have changed and the
      // restaurant must be the invited one. Going from cart A to cart B at that restaurant counts;
      // the same cart, a cart elsewhere or no cart at all doesn't.
      checkIfHappened: (cart, before) => cart?.id !== before?.id && cart?.restaurant.id === restaurant.id,
      // No mutation answer is at hand here, so the slug comes from the preview.
      onHappenedLate: () => openMenu(restaurant.slug),
    });
    if (!happened) {
      // After a network error the server may still have handled the request. The text then says
      // that the outcome is open instead of calling it a failure.
      const isUnknown = Boolean(error?.networkError);
      const text = formatMessage(isUnknown ? messages.outcomeUnknown : messages.failure);
      const autoHideTimeout = isUnknown ? 'auto' : 1800;
      push({ id: FAILURE_ID, palette: 'caution', autoHideTimeout, text }, true);
      return;
    }
    // Awaited, so the menu opens only once the refresh has settled.
    await queue.refresh();
    // The join can count as done by the carts alone, so a success answer isn't certain here.
    // Without one, the preview's restaurant supplies the slug.
    const answer = data?.joinMultipartyOrder;
    openMenu((answer?.__typename === 'JoinMultipartyOrderSuccess' ? answer.order.restaurant : restaurant).slug);
  };
}

const styles = StyleSheet.create({
  page: { gap: theme.spacing[6], paddingTop: theme.spacing[4], paddingBottom: GROUP_ORDER_FADE_HEIGHT },
  heading: { gap: theme.spacing[2] },
  section: { gap: theme.spacing[3] },
});
