/*
 * Lets the guest pick a day and a time on two linked wheels. The offered times become options with
 * labels, and the guest's choice is kept as a partial option that is matched against the current
 * options on each render. The days wheel is derived from the options, and the times wheel shows
 * only those of the selected day. Nothing leaves the page until the button is pressed, when the
 * matching original time goes to changeTime. If no option can be found, a notice with a way to
 * another location takes the place of the wheels.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { getA11ySelector } from '@/common/accessibility/a11ySelectors';
import { webOnlyStyles } from '@/device/platform/platform';
import type { WantedTime } from '@/domain/bag/wantedTimes';
import { Button } from '@/plinth/buttons';
import { PickerControl } from '@/plinth/pickers';
import { BodyText } from '@/plinth/text';
import { theme, useUniqueNativeID } from '@/plinth/theme';

import { findTimeOption, getTimeOptions, type TimeOption } from '../wantedTimeTexts';

interface BagTimePickerProps {
  wantedTime?: WantedTime;
  wantedTimes: readonly WantedTime[];
  /** The restaurant's hours from UTC. Without them, the phone's clock counts. */
  utcOffset?: number;
  /**
   * Gets the entry from wantedTimes itself, not the option built from it.
   */
  changeTime: (wantedTime: WantedTime) => void;
  /** Leads to another restaurant when there are no times on offer. */
  requestLocationChange: () => void;
}

/** The page on which the guest picks a day and a time. "Continue" saves the selection. */
export function BagTimePicker({
  wantedTime,
  wantedTimes,
  utcOffset,
  changeTime,
  requestLocationChange,
}: BagTimePickerProps) {
  const { formatMessage } = useIntl();
  const labelID = useUniqueNativeID('bag-time-picker-label');
  const options = getTimeOptions(wantedTimes, utcOffset, {
    asap: formatMessage({ id: 'Paz49q', defaultMessage: 'ASAP - Today' }),
    today: formatMessage({ id: 'q52FPx', defaultMessage: 'Today' }),
  });
  // Starts with the time alone, as the day follows from the option that is found. This initial
  // value is read once, so a later change of the wantedTime prop does not move the wheels.
  const [chosen, setChosen] = useState<Partial<TimeOption>>({ value: wantedTime?.time });
  // The choice is looked up again on each render, because the offered times can change while the
  // page is open. The wheels and the button use this result and not the raw choice.
  const option = findTimeOption(options, chosen);

  if (!option) return <NoTimes requestLocationChange={requestLocationChange} />;

  // The map keeps one entry for each day, in the order in which the days first appear. Options for
  // today 12:00, today 12:15 and tomorrow 11:00 give two entries, today and tomorrow.
  const days = [...new Map(options.map(({ day, dayLabel }) => [day, { value: day, label: dayLabel }])).values()];
  const submit = () => {
    // Options carry only the time's value and labels, so the full entry is looked up by its time.
    // If it is not among the offered times, the press does nothing.
    const offered = wantedTimes.find(({ time }) => time === option.value);
    if (offered) changeTime(offered);
  };
  // A new day selects the first option of that day, or clears the choice if there is none. A new
  // time is stored together with the current day, so the days wheel stays where it is.
  return (
    <>
      <BodyText sizeMatch={['24']} role="heading" aria-level={2} nativeID={labelID}>
        {formatMessage({ id: 'G54zI3', defaultMessage: 'Choose a time' })}
      </BodyText>
      <View style={styles.wheels}>
        <View style={styles.days}>
          <PickerControl
            value={option.day}
            options={days}
            selectionBorderRadius="left"
            accessibilityLabel={formatMessage({ id: 'SUDtV/', defaultMessage: 'Time option, Day' })}
            accessibilityDescribedBy={labelID}
            {...getA11ySelector('bag.time-picker.day-options').props}
            onChange={(day) => setChosen(options.find((one) => one.day === day) ?? {})}
          />
        </View>
        <View style={styles.times}>
          <PickerControl
            // With another day, the list starts again at its first time.
            key={option.day}
            value={option.value}
            options={options.filter(({ day }) => day === option.day)}
            selectionBorderRadius="right"
            accessibilityLabel={formatMessage({ id: 'YuPPqI', defaultMessage: 'Time option, Hour' })}
            accessibilityDescribedBy={labelID}
            {...getA11ySelector('bag.time-picker.time-options').props}
            onChange={(value) => setChosen({ value, day: option.day })}
          />
        </View>
      </View>
      <View style={styles.bar}>
        <Button
          size="large-wide"
          accessibilityLabel={formatMessage(
            { id: 'gqXWOo', defaultMessage: 'Confirm selected time {day}, {time}' },
            { day: option.dayLabel, time: option.label },
          )}
          onPress={submit}
        >
          {formatMessage({ id: 'ZVG4nP', defaultMessage: 'Continue' })}
        </Button>
      </View>
    </>
  );
}

/**
 * Replaces the whole picker, including its button, so changing the location is the only action
 * left in the page's content.
 */
function NoTimes({ requestLocationChange }: Pick<BagTimePickerProps, 'requestLocationChange'>) {
  const { formatMessage } = useIntl();
  return (
    <>
      <BodyText sizeMatch={['24']} style={styles.notice}>
        {formatMessage({
          id: 'bag.noTimes',
          defaultMessage: 'This location has no more times to offer right now. Another one nearby may.',
        })}
      </BodyText>
      <Button size="large-wide" onPress={() => requestLocationChange()} style={styles.cta}>
        {formatMessage({ id: 'bag.noTimesCta', defaultMessage: 'Change location' })}
      </Button>
    </>
  );
}

/**
 * The two wheels share the width 3 to 2: of 300 px, the days get 180 and the times 120. The bar's
 * negative margin and equal padding stretch its background downwards without moving the button, so
 * that content scrolling behind it on the web stays covered there too.
 */
const styles = StyleSheet.create({
  wheels: { flexDirection: 'row' },
  // The days' names need more space.
  days: { flex: 3 },
  times: { flex: 2 },
  notice: { textAlign: 'center' },
  // On a turned phone, the button stays in view while the rest scrolls.
  bar: {
    alignItems: 'center',
    marginBottom: -theme.spacing[4],
    paddingBottom: theme.spacing[4],
    backgroundColor: theme.colors.CREAM,
    ...webOnlyStyles({ position: 'sticky', bottom: 0 }),
  },
  cta: { alignSelf: 'center' },
});
