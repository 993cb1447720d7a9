/*
 * A gallery page that shows single form controls with working state, and below them a whole form
 * in a frame. The controls here hold their values in this component, while the form keeps its own,
 * so changes in one don't reach the other.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { BirthdayPicker } from './controls/BirthdayPicker';
import { ResponsiveSelect } from './controls/ResponsiveSelect';
import { Stepper } from './controls/Stepper';
import { birthdayTexts, GiftCardForm, timesByDay } from './gallery/GiftCardForm';

export const title = 'Forms';

export default function FormsGallery() {
  const [count, setCount] = useState(2);
  // Two digits each, as the picker reports its changes: "03/07" is March 7.
  const [birthday, setBirthday] = useState('03/07');
  // Both time selects share this value. Choosing "tomorrow-11" in the grouped one leaves the other
  // with a value that isn't among its options, until one of today's times is chosen again.
  const [time, setTime] = useState('today-12');
  // Spread into both selects, so that they differ only in their label and options.
  const select = { accessibilityLabel: 'Pickup time', value: time, onSelect: setTime };
  return (
    <>
      <Specimens title="Controls">
        <Specimen label="stepper">
          <Stepper
            accessibilityLabel="Bowls"
            value={count}
            onIncrement={() => setCount(count + 1)}
            onDecrement={() => setCount(count - 1)}
          />
        </Specimen>
        <Specimen label="birthday">
          <View style={styles.control}>
            <BirthdayPicker {...birthdayTexts} value={birthday} onChange={setBirthday} />
          </View>
        </Specimen>
        <Specimen label="a list where there is room, a wheel on a phone">
          <View style={styles.control}>
            <ResponsiveSelect {...select} label="Pickup time today" options={timesByDay.Today} />
          </View>
        </Specimen>
        <Specimen label="the same with groups">
          <View style={styles.control}>
            <ResponsiveSelect {...select} label="Pickup time" options={timesByDay} />
          </View>
        </Specimen>
      </Specimens>
      <View style={styles.page}>
        <GiftCardForm />
      </View>
    </>
  );
}

/**
 * The fixed width holds the controls to the size of a column. `overflow` clips the form's
 * background to the rounded corners of its border.
 */
const styles = StyleSheet.create({
  control: { width: 260 },
  page: { borderWidth: 1, borderColor: COLORS.GRAY, borderRadius: RADIUS.medium, overflow: 'hidden' },
});
