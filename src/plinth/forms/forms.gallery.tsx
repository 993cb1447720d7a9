import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { Chip } from '../choices/Chip';
import { Specimen, Specimens } from '../gallery/Specimens';
import { TextLink } from '../links/TextLink';
import { HStack } from '../stacks/HStack';
import { BodyText } from '../text/BodyText';
import { RADIUS } from '../theme/radius';
import { BirthdayPicker } from './controls/BirthdayPicker';
import { ResponsiveSelect } from './controls/ResponsiveSelect';
import { Stepper } from './controls/Stepper';
import { Form } from './Form';

export const title = 'Forms';

const monthNames = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];

const timesByDay = {
  Today: [
    { value: 'today-12', label: '12:00PM' },
    { value: 'today-1', label: '1:00PM', disabled: true },
    { value: 'today-2', label: '2:00PM' },
  ],
  Tomorrow: [{ value: 'tomorrow-11', label: '11:00AM' }],
};

const amounts = ['10', '25', '50'];
const submitLabel = 'Add to bag';
const isRequired = { required: 'Please fill this in.' };

/** A gift card's form, which shows what it would send. */
function GiftCardForm() {
  const { control, reset, handleSubmit } = useForm({
    mode: 'onTouched',
    defaultValues: {
      recipient: '',
      zipCode: '',
      amount: 25,
      design: '25',
      day: '',
      code: '',
      phoneNumber: '',
      birthday: '',
      bowls: 1,
      time: 'today-12',
      isGift: true,
      hasAccepted: false,
    },
  });
  const values = useWatch({ control });
  return (
    <Form.Container onClose={() => reset()} style={styles.formContent} contentStyle={styles.form}>
      <Form.Title>Send a gift card</Form.Title>
      <Form.Subtitle direction="row">
        <BodyText>Already got one? </BodyText>
        <TextLink onPress={() => reset()}>Start anew</TextLink>
      </Form.Subtitle>
      <Form.Group>
        <Form.TextField name="recipient" control={control} rules={isRequired} label="Recipient" />
      </Form.Group>
      <Form.Group>
        <Form.TextFieldPhoneNumber name="phoneNumber" control={control} label="Phone number" maxLength={10} />
      </Form.Group>
      <Form.Group>
        <Form.BirthdayPicker
          name="birthday"
          control={control}
          label="Birthday"
          accessibilityLabel="Birthday"
          monthLabel="Month"
          dayLabel="Day"
          helperText="(optional) So we can celebrate their big day"
          monthNames={monthNames}
        />
      </Form.Group>
      <Form.Group>
        <Form.ChipMenu name="design" control={control}>
          {amounts.map((amount) => (
            <Chip key={amount} value={amount} accessibilityLabel={`${amount} dollars`}>
              {`$${amount}`}
            </Chip>
          ))}
        </Form.ChipMenu>
      </Form.Group>
      <Form.TextFieldCurrencyWithBackground
        name="amount"
        control={control}
        label="Another amount"
        placeholder="$0.00"
        rules={{ max: { value: 250, message: 'At most $250.00.' } }}
      />
      <Form.TextFieldZipCodeWithBackground name="zipCode" control={control} label="Zip code" placeholder="10001" />
      <Form.TextFieldDateWithBackground name="day" control={control} label="Send on" placeholder="MM/DD/YYYY" />
      <Form.Group>
        <Form.TextFieldUppercase name="code" control={control} label="Promo code" />
      </Form.Group>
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
        <Form.Stepper name="bowls" control={control} accessibilityLabel="Bowls" />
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

function Controls() {
  const [count, setCount] = useState(2);
  const [birthday, setBirthday] = useState('03/07');
  const [time, setTime] = useState('today-12');
  return (
    <Specimens title="Controls">
      <Specimen label="stepper">
        <Stepper
          accessibilityLabel="Bowls"
          value={count}
          onIncrement={() => setCount(count + 1)}
          onDecrement={() => setCount(count - 1)}
        />
      </Specimen>
      <Specimen label="birthday" isWide>
        <BirthdayPicker
          label="Birthday"
          accessibilityLabel="Birthday"
          monthLabel="Month"
          dayLabel="Day"
          monthNames={monthNames}
          value={birthday}
          onChange={setBirthday}
        />
      </Specimen>
      <Specimen label="a list where there is room, wheels on a phone" isWide>
        <HStack itemsPerRow={2}>
          <ResponsiveSelect
            label="Pickup time"
            accessibilityLabel="Pickup time"
            options={timesByDay}
            value={time}
            onSelect={setTime}
          />
          <ResponsiveSelect
            label="Today"
            accessibilityLabel="Today"
            options={timesByDay.Today}
            value={time}
            onSelect={setTime}
          />
        </HStack>
      </Specimen>
    </Specimens>
  );
}

export default function FormsGallery() {
  return (
    <>
      <Controls />
      <View style={styles.frame}>
        <GiftCardForm />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  frame: { borderWidth: 1, borderRadius: RADIUS.medium, overflow: 'hidden' },
  form: { paddingVertical: 0 },
  formContent: { paddingBottom: 40 },
});
