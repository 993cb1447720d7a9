/*
 * Shows pickers in the states they can take: two linked wheels, a single wheel, a grouped picker
 * in a dialogue and plain triggers. Sample times are built once as quarter hours per day, and both
 * the linked wheels and the dialogue read them. In the linked wheels, the chosen day selects the
 * list of times, and a count of passed times cuts rows off its front. The single wheels and the
 * triggers store nothing.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../buttons/Button';
import { Specimen, Specimens } from '../gallery/Specimens';
import { BodyText } from '../text/texts';
import { PickerTrigger } from './PickerContainer';
import { PickerControl, type PickerControlHandle } from './PickerControl';
import { PickersGroup } from './PickersGroup';

export const title = 'Pickers';

/**
 * Counts quarter hours from `firstHour`, four to an hour. With `firstHour` 12, index 5 gives hour
 * 12 + 1 and minutes 1 * 15, so the value is "today 13:15" and the label "1:15PM". The value
 * carries the day because two days can share a label, and values have to be unique across the
 * groups.
 */
function makeTimes(day: string, firstHour: number, count: number) {
  return Array.from({ length: count }, (_, index) => {
    const hour = firstHour + Math.floor(index / 4);
    const minutes = String((index % 4) * 15).padStart(2, '0');
    const label = `${hour > 12 ? hour - 12 : hour}:${minutes}${hour < 12 ? 'AM' : 'PM'}`;
    return { value: `${day} ${hour}:${minutes}`, label };
  });
}

const laterLabel = 'A quarter of an hour later';

/**
 * `slice(1)` drops 12:00, so Today runs from 12:15 to 20:15. Tomorrow runs from 10:00 to 20:15.
 * Sunday stays empty on purpose: it tests a group in which nothing can be chosen.
 */
const timesByDay = {
  'ASAP - Today': makeTimes('asap', 12, 1),
  Today: makeTimes('today', 12, 34).slice(1),
  Tomorrow: makeTimes('tomorrow', 10, 42),
  Sunday: [],
};

const dayOptions = Object.keys(timesByDay).map((day) => ({ value: day, label: day }));

/** A picker like the bag's: another day has other times, and the first times disappear as time passes. */
function TimePicker() {
  const [day, setDay] = useState('Today');
  // Each press of the button cuts one more time off the front, but leaves `time` as it is. The
  // first choice, 12:45, is the third row, so the third press takes it out of the list.
  const [passedCount, setPassedCount] = useState(0);
  const timesWheel = useRef<PickerControlHandle>(null);
  // Accepts any string, because the wheel reports a day as plain text. An unknown name gives an
  // empty list, like Sunday.
  const getTimes = (name: string) => Object.entries(timesByDay).find(([key]) => key === name)?.[1] ?? [];
  const times = getTimes(day).slice(passedCount);
  const [time, setTime] = useState(times[2]?.value);
  return (
    <>
      <View style={styles.wheels}>
        <View style={styles.wheel}>
          <PickerControl
            value={day}
            options={dayOptions}
            selectionBorderRadius="left"
            accessibilityLabel="Time option, Day"
            onChange={(name) => {
              setDay(name);
              setPassedCount(0);
              // Looks the list up by the new name, because `times` still belongs to the old day
              // until the next render. Sunday has no first time, so `time` becomes undefined and
              // the text below says "none".
              setTime(getTimes(name)[0]?.value);
              timesWheel.current?.scrollTo({ y: 0, animated: false });
            }}
          />
        </View>
        <View style={styles.wheel}>
          <PickerControl
            ref={timesWheel}
            value={time}
            options={times}
            selectionBorderRadius="right"
            accessibilityLabel="Time option, Hour"
            onChange={setTime}
          />
        </View>
      </View>
      <Button palette="muted" size="small" onPress={() => setPassedCount(passedCount + 1)}>
        {laterLabel}
      </Button>
      <BodyText size={4}>Chosen: {time ?? 'none'}</BodyText>
    </>
  );
}

/**
 * Starts at the second time of Today, as 12:00 is cut off there. The value alone identifies the
 * group, since it begins with the day.
 */
function GroupPicker() {
  const [time, setTime] = useState('today 12:30');
  return (
    <PickersGroup
      optionsGroups={timesByDay}
      value={time}
      onSubmit={setTime}
      label="Pickup time"
      modalTitle="Choose a pickup time"
      submitBtnLabel="Save"
      variation="box"
      accessibilityLabel="Pickup time"
      accessibilityLabelLeft="Day"
      accessibilityLabelRight="Hour"
    />
  );
}

export default function PickersGallery() {
  return (
    <>
      <Specimens title="Two wheels">
        <Specimen label="the bag's time picker" isWide>
          <TimePicker />
        </Specimen>
      </Specimens>
      <Specimens title="One wheel">
        <Specimen label="nothing chosen" isWide>
          <PickerControl options={dayOptions} accessibilityLabel="Delivery day" onChange={() => {}} />
        </Specimen>
        <Specimen label="without options" isWide>
          <PickerControl accessibilityLabel="Delivery hour" onChange={() => {}} />
        </Specimen>
      </Specimens>
      <Specimens title="In a dialogue">
        <Specimen label="groups, of which Sunday is empty" isWide>
          <GroupPicker />
        </Specimen>
      </Specimens>
      <Specimens title="Triggers">
        <Specimen label="standard" isWide>
          <PickerTrigger accessibilityLabel="Birthday month" selectedOption="October" />
        </Specimen>
        <Specimen label="with label and icons" isWide>
          <PickerTrigger
            label="Pickup time"
            accessibilityLabel="Pickup time"
            selectedOption="Today, 12:30PM"
            iconLeft="IconOrderPlaybackTime"
            iconRight="IconEdit"
          />
        </Specimen>
        <Specimen label="box, open" isWide>
          <PickerTrigger label="Month" accessibilityLabel="Month" selectedOption="October" variation="box" expanded />
        </Specimen>
      </Specimens>
    </>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', maxWidth: 480 },
  wheel: { flex: 1 },
});
