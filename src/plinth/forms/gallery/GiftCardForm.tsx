/*
 * A sample form that binds each kind of field to one react-hook-form state. Every field gets the
 * same `control` and a `name` that is a key of the default values. The current values are watched
 * and printed as JSON at the end, so that each change can be seen. Submitting runs the rules and
 * then an empty handler, so nothing is sent. The texts and times are exported for the gallery
 * page, which shows the same controls on their own.
 */
import { format } from 'date-fns/format';
import { useForm, useWatch } from 'react-hook-form';

import { Chip } from '../../choices/Chip';
import { TextLink } from '../../links/TextLink';
import { BodyText } from '../../text/texts';
import { Form } from '../Form';

/**
 * Date counts months from 0, so index 0 gives January and index 11 December. The year has no
 * effect on the names.
 */
export const birthdayTexts = {
  label: 'Birthday',
  accessibilityLabel: 'Birthday',
  monthLabel: 'Month',
  dayLabel: 'Day',
  monthNames: Array.from({ length: 12 }, (_, month) => format(new Date(2024, month), 'LLLL')),
};

/**
 * The values have to differ across all days, because a select reports only the value and not its
 * group. The disabled time shows in the drop-down list but is left out of the wheels.
 */
export const timesByDay = {
  Today: [
    { value: 'today-12', label: '12:00PM' },
    { value: 'today-1', label: '1:00PM', disabled: true },
    { value: 'today-2', label: '2:00PM' },
  ],
  Tomorrow: [{ value: 'tomorrow-11', label: '11:00AM' }],
};

/**
 * What `reset()` returns to, from both the close button and the link. The keys must match the
 * names of the fields, and `design` and `time` must be values that their controls offer.
 */
const defaultValues = {
  recipient: '',
  phoneNumber: '',
  birthday: '',
  design: 'harvest',
  amount: 25,
  zipCode: '',
  day: '',
  code: '',
  time: 'today-12',
  count: 1,
  isGift: true,
  hasAccepted: false,
};

/**
 * Each word serves as the chip's key, value, accessible name and caption, so they have to be
 * unique.
 */
const designs = ['harvest', 'birthday', 'thanks'];

const submitLabel = 'Add to bag';

/**
 * For the checkbox this means that it has to be ticked, since react-hook-form takes `false` for
 * missing.
 */
const isRequired = { required: 'Please fill this in.' };

/**
 * The limit itself is allowed: 250 passes, and 251 gives the message.
 */
const isAffordable = { max: { value: 250, message: 'At most $250.00.' } };

/** The gift card's form. Below it, the gallery shows what it would send. */
export function GiftCardForm() {
  // With "onTouched", a field is first checked when it loses focus and from then on at each
  // change, so no message appears during the first typing.
  const { control, reset, handleSubmit } = useForm({ mode: 'onTouched', defaultValues });
  // Renders this component again at each change of any field, which keeps the printed values
  // current.
  const values = useWatch({ control });
  return (
    <Form.Container onClose={() => reset()}>
      <Form.Title>Send a gift card</Form.Title>
      <Form.Subtitle direction="row">
        <BodyText>All wrong? </BodyText>
        <TextLink onPress={() => reset()}>Start anew</TextLink>
      </Form.Subtitle>
      <Form.TextField name="recipient" control={control} rules={isRequired} label="Recipient" />
      <Form.TextFieldPhoneNumber name="phoneNumber" control={control} label="Phone number" maxLength={10} />
      <Form.TextFieldUppercase name="code" control={control} label="Promo code" />
      <Form.Group>
        <Form.BirthdayPicker
          name="birthday"
          control={control}
          {...birthdayTexts}
          helperText="(optional) So we can celebrate their big day"
        />
      </Form.Group>
      <Form.Group>
        <Form.ChipMenu name="design" control={control}>
          {designs.map((design) => (
            <Chip key={design} value={design} accessibilityLabel={design}>
              {design}
            </Chip>
          ))}
        </Form.ChipMenu>
      </Form.Group>
      <Form.Group>
        <Form.TextFieldCurrencyWithBackground
          name="amount"
          control={control}
          rules={isAffordable}
          label="Amount"
          placeholder="$0.00"
        />
      </Form.Group>
      <Form.Group>
        <Form.TextFieldDateWithBackground name="day" control={control} label="Send on" placeholder="MM/DD/YYYY" />
      </Form.Group>
      <Form.TextFieldZipCodeWithBackground name="zipCode" control={control} label="Zip code" placeholder="10001" />
      <Form.Group>
        <Form.ResponsiveSelect
          name="time"
          control={control}
          label="Time"
          accessibilityLabel="Time"
          options={timesByDay}
        />
      </Form.Group>
      <Form.Group>
        <Form.Stepper name="count" control={control} accessibilityLabel="Cards" />
      </Form.Group>
      <Form.Group>
        <Form.Switch name="isGift" control={control} accessibilityLabel="Wrap it" />
      </Form.Group>
      <Form.Checkbox name="hasAccepted" control={control} rules={isRequired}>
        I have read the terms
      </Form.Checkbox>
      <Form.SubmitButton onPress={() => handleSubmit(() => {})()}>{submitLabel}</Form.SubmitButton>
      <BodyText size={5}>{JSON.stringify(values, null, 1)}</BodyText>
    </Form.Container>
  );
}
