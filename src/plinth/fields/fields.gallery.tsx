/*
 * Shows the field components in their various states, each in a specimen whose caption names the
 * case. Fields that need a caller's state sit in small components of their own: the tip, the phone
 * number and the promo codes. Each of these passes a handler to its field, stores what the handler
 * receives and prints it as text, so that the way from typing to state and back can be watched.
 * The other specimens keep no state here: their fields start empty or from a `defaultValue`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { BodyText } from '../text/texts';
import { MaskedTextField } from './masked/MaskedTextField';
import { NumberField } from './NumberField';
import { NumberFieldCode } from './NumberFieldCode';
import { NumberFieldWithBackground } from './NumberFieldWithBackground';
import { TextFieldPhoneNumber } from './phone-number/TextFieldPhoneNumber';
import { TextField } from './TextField';
import { TextFieldPassword } from './TextFieldPassword';
import { TextFieldWithBackground } from './TextFieldWithBackground';
import { TextFieldZipCode } from './TextFieldZipCode';
import { TextFieldZipCodeWithBackground } from './TextFieldZipCodeWithBackground';

export const title = 'Fields';

/** Like the bag, this stores whole cents and passes dollars back. */
function TipFields() {
  // Both specimens read and write this one amount, so typing in either changes the other. The
  // first gets 450 cents as 4.5 dollars, the second gets the digits "450" and shows "$4.50".
  const [tip, setTip] = useState(450);
  // A tip of 2000 cents still passes, 2001 doesn't. Neither field gets a `max`: a larger tip is
  // stored and marked as invalid.
  const notice = tip > 2000 ? 'The maximum tip for this order is $20.00.' : undefined;
  // Dollars times 100 can miss the whole cent: 4.35 * 100 gives 434.99999999999994, which
  // `Math.round` turns into 435. The `|| 0` catches text that is no number, as NaN must not get
  // into the state. Zero is handed down as an empty text, so that the placeholder can show.
  return (
    <>
      <Specimen label="dollars, kept in cents" isWide>
        <NumberFieldWithBackground
          accessibilityLabel="Tip"
          placeholder="Enter custom tip"
          textPrepend="$"
          min={0}
          maxDecimals={2}
          value={tip > 0 ? tip / 100 : ''}
          invalid={tip > 2000}
          notice={notice}
          onChangeText={(dollars) => setTip(Math.round(Number(dollars) * 100) || 0)}
        />
      </Specimen>
      <Specimen label="the same cents, masked" isWide>
        <MaskedTextField.Currency
          accessibilityLabel="Tip, masked"
          placeholder="Enter custom tip"
          value={tip > 0 ? String(tip) : ''}
          invalid={tip > 2000}
          notice={notice}
          noticePalette="caution"
          onChangeText={(_, cents) => setTip(Number(cents))}
        />
      </Specimen>
      <BodyText size={4}>{`${tip} cents`}</BodyText>
    </>
  );
}

function PhoneField() {
  // Ten digits without separators, the same form in which the field reports. `maxLength` counts
  // these digits, not the hyphens shown between them.
  const [phoneNumber, setPhoneNumber] = useState('4155552671');
  // The line below prints the stored value, so it can differ from the field: a lone calling code
  // is shown there but reported as an empty text.
  return (
    <>
      <TextFieldPhoneNumber
        label="Phone number"
        clearButtonType="icon"
        maxLength={10}
        value={phoneNumber}
        onChangeText={setPhoneNumber}
      />
      <BodyText size={4}>{`Reported: ${phoneNumber}`}</BodyText>
    </>
  );
}

function PromoCodeField() {
  // Codes in the order of their submission. Nothing filters duplicates, so a code sent twice is
  // listed twice.
  const [codes, setCodes] = useState<string[]>([]);
  // The field gets no `value`, so the text being typed stays out of this state and only a
  // submitted code gets here. After "A" and "B" the helper text changes from the hint to "Applied:
  // A, B".
  return (
    <TextField
      label="Promo code"
      clearButtonType="text"
      resetOnSubmit
      onSubmit={(code) => setCodes([...codes, code])}
      helperText={codes.length > 0 ? `Applied: ${codes.join(', ')}` : 'One code for each order.'}
    />
  );
}

/**
 * No state lives at this level, so a keystroke in a tip field renders `TipFields` again, but not
 * the whole page.
 */
export default function FieldsGallery() {
  // Where a specimen has a placeholder but no label, an `accessibilityLabel` gives screen readers
  // a name for the input.
  return (
    <View style={styles.page}>
      <Specimens title="Text">
        <Specimen label="empty" isWide>
          <TextField label="First name" autoComplete="given-name" />
        </Specimen>
        <Specimen label="filled, with its controls" isWide>
          <TextField
            label="Bowl name"
            defaultValue="Harvest bowl, extra kale"
            clearButtonType="icon"
            fieldOptionIcon="IconLocationPin"
            onSubmit={() => {}}
          />
        </Specimen>
        <Specimen label="cleared by a word, submitted with Enter" isWide>
          <PromoCodeField />
        </Specimen>
        <Specimen label="placeholder" isWide>
          <TextField placeholder="Search store, city, state, or zip" accessibilityLabel="Search" hideNoticeSpace />
        </Specimen>
        <Specimen label="invalid" isWide>
          <TextField label="Email" defaultValue="ada@" invalid notice="Enter a valid email address." />
        </Specimen>
        <Specimen label="notice" isWide>
          <TextField label="Apt number, suite, company" notice="Helps the courier find you." noticePalette="notice" />
        </Specimen>
        <Specimen label="disabled" isWide>
          <TextField label="Email" defaultValue="ada@example.com" disabled clearButtonType="icon" />
        </Specimen>
        <Specimen label="several lines" isWide>
          <TextField
            accessibilityLabel="Delivery instructions"
            placeholder="Leave it at the door, ring twice."
            multiline
            style={styles.multiline}
          />
        </Specimen>
        <Specimen label="on a ground" isWide>
          <TextFieldWithBackground accessibilityLabel="Recipient" placeholder="Recipient's name" />
        </Specimen>
        <Specimen label="password" isWide>
          <TextFieldPassword label="Password" defaultValue="avocado" />
        </Specimen>
      </Specimens>
      <Specimens title="Numbers">
        <Specimen label="phone number" isWide>
          <PhoneField />
        </Specimen>
        <Specimen label="zip code" isWide>
          <TextFieldZipCode label="Zip code" />
        </Specimen>
        <Specimen label="zip code on a ground" isWide>
          <TextFieldZipCodeWithBackground accessibilityLabel="Zip code" placeholder="10001" />
        </Specimen>
        <Specimen label="whole dollars" isWide>
          <NumberField label="Gift card amount" textPrepend="$" min={0} max={250} maxDecimals={0} />
        </Specimen>
        <Specimen label="code" isWide>
          <NumberFieldCode />
        </Specimen>
        <TipFields />
        <Specimen label="date" isWide>
          <MaskedTextField.Date accessibilityLabel="Date" placeholder="MM/DD/YYYY" />
        </Specimen>
        <Specimen label="phone number, masked" isWide>
          <MaskedTextField.PhoneNumber accessibilityLabel="Phone number, masked" placeholder="(212)555-1234" />
        </Specimen>
      </Specimens>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 40, maxWidth: 520 },
  multiline: { height: 96 },
});
