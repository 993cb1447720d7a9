/*
 * Lets a person choose a month and a day on two wheels in a dialog, and reports them as text such
 * as "03/07". The text in `value` is parsed on each render, while `turnedTo` holds what the wheels
 * show until submitting or dismissing clears it. Only submitting reaches `onChange`, so a
 * dismissed dialog leaves the value alone. One table of month lengths limits both the wheel of
 * days and the text that is accepted.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TextFieldHelperText } from '../../fields/TextFieldHelperText';
import { PickerContainer } from '../../pickers/PickerContainer';
import { PickerControl } from '../../pickers/PickerControl';
import { COLORS } from '../../theme/colors';
import { SIZES } from '../../theme/sizes';

export type BirthdayPickerProps = {
  /** Month and day, such as "03/07"; empty when none is chosen. */
  value?: string;
  label?: string;
  accessibilityLabel?: string;
  monthLabel: string;
  dayLabel: string;
  helperText?: string;
  /** January first. */
  monthNames: readonly string[];
  /**
   * Called on submit even if no wheel was turned; without a value it then reports "01/01".
   */
  onChange: (value: string) => void;
};

const FIRST_DAY: Birthday = { month: 1, day: 1 };

/** A dialog with two wheels for the month and the day. */
export function BirthdayPicker({
  value = '',
  label,
  accessibilityLabel,
  monthLabel,
  dayLabel,
  helperText,
  monthNames,
  onChange,
}: BirthdayPickerProps) {
  // Undefined for empty or impossible text, and the trigger then shows the two labels.
  const birthday = readBirthday(value);
  // Undefined until a wheel is turned, so that the wheels follow `value` until then.
  const [turnedTo, setTurnedTo] = useState<Birthday>();
  const { month, day } = turnedTo ?? birthday ?? FIRST_DAY;
  // The month wheel cuts the day to this range: turning from March 31 to April gives April 30.
  const days = Array.from({ length: getMonthLength(month) }, (_, index) => index + 1);
  return (
    <View>
      <View style={styles.line}>
        <PickerContainer
          label={label}
          accessibilityLabel={accessibilityLabel}
          boldTriggerText={false}
          selectedOptionLabel={
            birthday ? `${monthNames[birthday.month - 1]} ${birthday.day}` : `${monthLabel} / ${dayLabel}`
          }
          onSubmitBtnPress={() => {
            onChange(writeBirthday({ month, day }));
            setTurnedTo(undefined);
          }}
          onDismiss={() => setTurnedTo(undefined)}
        >
          <View style={styles.wheels}>
            <View style={styles.wheel}>
              <PickerControl
                value={month}
                options={monthNames.map((name, index) => ({ value: index + 1, label: name }))}
                selectionBorderRadius="left"
                accessibilityLabel={monthLabel}
                onChange={(newMonth) => setTurnedTo({ month: newMonth, day: Math.min(day, getMonthLength(newMonth)) })}
              />
            </View>
            <View style={styles.wheel}>
              <PickerControl
                value={day}
                options={days.map((number) => ({ value: number, label: String(number) }))}
                selectionBorderRadius="right"
                accessibilityLabel={dayLabel}
                onChange={(newDay) => setTurnedTo({ month, day: newDay })}
              />
            </View>
          </View>
        </PickerContainer>
      </View>
      <TextFieldHelperText>{helperText}</TextFieldHelperText>
    </View>
  );
}

/** Month and day, both counted from 1. */
type Birthday = { month: number; day: number };

/** February has 29 days here, since some guests are born on that day. */
const monthLengths = [31, 29, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31];

function getMonthLength(month: number): number {
  // A month outside 1 to 12 has no days, so `readBirthday` rejects each day in it.
  return monthLengths[month - 1] ?? 0;
}

/** Reads a month and a day such as "3/7" or "03/07". */
function readBirthday(text: string): Birthday | undefined {
  // The zeros stand in for a missing part: "3" gives day 0, which is refused below.
  const [month = 0, day = 0] = text.split('/').map(Number);
  // Parts that aren't numbers become NaN and fail these comparisons. "02/29" passes, "02/30"
  // doesn't.
  return day >= 1 && day <= getMonthLength(month) ? { month, day } : undefined;
}

/** Writes two digits for each number, since a form would take "3/7" for a change of "03/07". */
function writeBirthday({ month, day }: Birthday): string {
  return [month, day].map((number) => String(number).padStart(2, '0')).join('/');
}

const styles = StyleSheet.create({
  line: { paddingBottom: SIZES[2], borderBottomWidth: 1, borderBottomColor: COLORS.GRAY },
  wheels: { flexDirection: 'row' },
  wheel: { flex: 1 },
});
