/*
 * Shows the list components at work in the gallery, in one specimen of rows and one of a select
 * list. Rows stacks an example of each kind of row, and Places builds its options from an array.
 * Both keep the current values in state and pass them down again, because the controls report a
 * change and leave storing it to their owner.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import type { IconName } from '../icons/allIcons';
import { VStack } from '../stacks/VStack';
import { focusRing } from '../theme/focusRing';
import { ListAction, ListActionInfo } from './ListAction';
import { ListActionPressable } from './ListActionPressable';
import { ListActionCollapsible, ListActionSelect, ListActionStepper, ListActionSwitch } from './ListActionRows';
import { SelectList } from './select-list/SelectList';

export const title = 'Lists';

/**
 * Each value serves as the React key and as what is stored on selection, so it must be unique. The
 * second label is much longer than its neighbours and shows how an option copes with that.
 */
const places: readonly { value: string; label: string; icon: IconName }[] = [
  { value: 'pickup', label: 'Pickup', icon: 'IconPickupStrokeSm' },
  { value: 'delivery', label: 'Delivery to the door of the apartment', icon: 'IconHomeStrokeSm' },
  { value: 'outpost', label: 'Outpost', icon: 'IconOutpostStrokeSm' },
];

/**
 * Options keyed by the name of their group. The day is part of each value, so times of different
 * days can't be confused once only the value is stored.
 */
const times = {
  Today: [
    { value: 'today-12', label: '12:00PM' },
    { value: 'today-1', label: '1:00PM' },
  ],
  Tomorrow: [{ value: 'tomorrow-11', label: '11:00AM' }],
};

/**
 * The rows without state here only display or take an empty handler; the switch, the stepper and
 * the select each have a state of their own.
 */
function Rows() {
  // The setter is passed to the switch as it is, so it receives the new value directly.
  const [hasUtensils, setHasUtensils] = useState(true);
  // The stepper says only which way to go, so the sum is done in the handlers: from 2, an
  // increment stores 3 and a decrement stores 1.
  const [guests, setGuests] = useState(2);
  // Must be one of the values in times, for the select to have a chosen option at the start.
  const [time, setTime] = useState('today-12');
  // The last row is put together by hand from the parts of ListAction inside a Pressable, so it
  // has to ask for hasPressableStyles itself.
  return (
    <VStack gap={0} hasDivider style={styles.list}>
      <ListActionInfo iconName="IconCredit" title="Gift card total">
        <ListAction.Text>$35.00</ListAction.Text>
      </ListActionInfo>
      <ListActionPressable
        iconName="IconHomeStrokeSm"
        title="Home, with a long name that someone gave it to tell it from the other home"
        notice="Outside the delivery area"
        noticePalette="caution"
        withCaret
        onPress={() => {}}
      >
        <ListAction.Text>411 Greenwich Street, New York</ListAction.Text>
      </ListActionPressable>
      <ListActionPressable title="Delivery preferences" boldTitle={false} withCaret onPress={() => {}} />
      <ListActionSwitch
        iconName="IconForkAndPlate"
        title="Utensils"
        text="Only if you need them: it saves a lot of waste"
        value={hasUtensils}
        onChange={setHasUtensils}
      />
      <ListActionStepper
        title="Guests"
        notice="At most 12"
        value={guests}
        onIncrement={() => setGuests(guests + 1)}
        onDecrement={() => setGuests(guests - 1)}
      />
      <ListActionSelect
        iconName="IconOrderPlaybackTime"
        title="Pickup time"
        accessibilityLabel="Pickup time"
        options={times}
        value={time}
        notice="The kitchen closes at 9:00PM"
        onSelect={setTime}
      />
      <ListActionCollapsible iconName="IconLocationPin" title="Lobby of the tower" text="Drop-off at 12:15PM">
        <ListAction.Text>Your order waits on the shelf beside the reception, under your name.</ListAction.Text>
      </ListActionCollapsible>
      <Pressable role="link" accessibilityLabel="Add gift card" style={focusRing}>
        <ListAction.Wrapper hasPressableStyles>
          <ListAction.Icon iconName="IconPlus" />
          <ListAction.Text>Add gift card</ListAction.Text>
          <ListAction.Tag>new</ListAction.Tag>
        </ListAction.Wrapper>
      </Pressable>
    </VStack>
  );
}

/**
 * The selection is a single string, and each option compares its own value with it, so two options
 * can't be selected at once. Picking delivery stores delivery, and the next render deselects
 * pickup.
 */
function Places() {
  const [place, setPlace] = useState('pickup');
  return (
    <SelectList.Container>
      {places.map(({ value, label, icon }) => (
        <SelectList.Option key={value} value={value} label={label} isSelected={value === place} onSelect={setPlace}>
          <SelectList.OptionIcon name={icon} />
          <SelectList.OptionLabel>{label}</SelectList.OptionLabel>
        </SelectList.Option>
      ))}
    </SelectList.Container>
  );
}

export default function ListsGallery() {
  return (
    <>
      <Specimens title="List actions">
        <Specimen label="rows of settings" isWide>
          <Rows />
        </Specimen>
      </Specimens>
      <Specimens title="Select list">
        <Specimen label="a choice of one">
          <Places />
        </Specimen>
      </Specimens>
    </>
  );
}

/**
 * Keeps the rows from stretching over the full width of a wide specimen.
 */
const styles = StyleSheet.create({ list: { maxWidth: 520 } });
