/*
 * Shows the choice controls side by side in their variants, as a page of labelled specimens. The
 * controls are controlled components, so small wrappers hold the state that a real screen would
 * hold and feed each change back in. Every wrapper keeps its own state, so two specimens of the
 * same kind never affect each other. The default export lays out the page, and `title` names it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { BodyText } from '../text/texts';
import { SIZES } from '../theme/sizes';
import { Checkbox, type CheckboxProps } from './Checkbox';
import { CheckboxButton, type CheckboxButtonProps } from './CheckboxButton';
import { Chip } from './Chip';
import { RadioGroup } from './RadioGroup';
import { RadioItem } from './RadioItem';
import { Rating } from './Rating';
import { Switch, type SwitchProps } from './Switch';

export const title = 'Choices';

/**
 * Long on purpose of the boxed specimen, where the box is aligned to the start of the text.
 */
const terms = 'I agree to the terms of use and to hearing about seasonal bowls, rewards and openings near me.';
const utensils = 'Add utensils to my bag';
/**
 * Serves as the chip's value, its accessibility label and its visible text alike.
 */
const diet = 'Vegan';
/**
 * `as const` keeps the literal names, from which `Channels` derives the type of its state.
 */
const channels = ['Pickup', 'Delivery', 'Outpost'] as const;
/**
 * Indexed by the score itself: 0 means none given yet, and 1 to 5 match the stars. A rating with
 * more stars would need more entries here.
 */
const scores = ['No score yet', 'Poor', 'Fair', 'Good', 'Great', 'Perfect'];

/**
 * `checked` only seeds the state. A later change of the prop has no effect, because `useState`
 * reads its argument on the first render alone. The other two live wrappers work the same way.
 */
function LiveCheckbox({ checked = false, ...props }: Omit<CheckboxProps, 'onChange'>) {
  const [isChecked, setIsChecked] = useState(checked);
  return <Checkbox {...props} checked={isChecked} onChange={setIsChecked} />;
}

/**
 * `isChecked` has no default here, so each specimen has to state how it starts.
 */
function LiveCheckboxButton({ isChecked, ...props }: Omit<CheckboxButtonProps, 'onChange'>) {
  const [isTicked, setIsTicked] = useState(isChecked);
  return <CheckboxButton {...props} isChecked={isTicked} onChange={setIsTicked} />;
}

/**
 * The spread comes first, so the state's `value` and setter are the ones that reach the switch.
 */
function LiveSwitch({ value = false, ...props }: Omit<SwitchProps, 'onChange'>) {
  const [isOn, setIsOn] = useState(value);
  return <Switch {...props} value={isOn} onChange={setIsOn} />;
}

/**
 * Without a palette, `undefined` is passed on and the chip's own default applies. Outpost is
 * disabled to show that state inside a menu whose other chips still work.
 */
function Channels({ palette }: { palette?: 'primary' | 'primaryOutline' }) {
  const [channel, setChannel] = useState<(typeof channels)[number]>('Pickup');
  return (
    <Chip.Menu value={channel} onChange={setChannel}>
      {channels.map((value) => (
        <Chip key={value} value={value} palette={palette} accessibilityLabel={value} disabled={value === 'Outpost'}>
          {value}
        </Chip>
      ))}
    </Chip.Menu>
  );
}

/**
 * One state serves all items, so selecting one deselects the rest. Only the bowl, selected at
 * first, takes the palette, so the two specimens differ in that item alone. The tray is disabled
 * and gets no `isSelected`.
 */
function Sizes({ palette }: { palette?: 'spinach' }) {
  const [size, setSize] = useState('bowl');
  return (
    <RadioGroup>
      <RadioItem value="side" label="Side" hint="$4.95" isSelected={size === 'side'} onPress={setSize} />
      <RadioItem
        value="bowl"
        label="Bowl"
        hint="$12.95"
        palette={palette}
        isSelected={size === 'bowl'}
        onPress={setSize}
      />
      <RadioItem value="tray" label="Tray" hint="Sold out" isDisabled onPress={setSize} />
      <RadioItem value="small" label="Small" size="sm" isSelected={size === 'small'} onPress={setSize} />
    </RadioGroup>
  );
}

/**
 * Keeps the chosen score apart from the one being pointed at, so that leaving the stars brings the
 * chosen one back.
 */
function Score() {
  const [score, setScore] = useState(0);
  const [preview, setPreview] = useState(0);
  return (
    <View style={styles.score}>
      <Rating value={score} onChange={setScore} onHover={setPreview} />
      <BodyText>{scores[preview || score]}</BodyText>
    </View>
  );
}

/**
 * The three sizes come from one list, with medium starting off and the others on, so both
 * positions are seen. The two disabled switches show that the thumb's place still tells on from
 * off.
 */
export default function ChoicesGallery() {
  return (
    <>
      <Specimens title="Checkbox">
        <Specimen label="with text" isWide>
          <LiveCheckbox accessibilityLabel={utensils}>{utensils}</LiveCheckbox>
        </Specimen>
        <Specimen label="boxed, aligned to the start" isWide>
          <LiveCheckbox accessibilityLabel="Terms" checked isBoxed alignment="start">
            {terms}
          </LiveCheckbox>
        </Specimen>
        <Specimen label="alone">
          <LiveCheckbox accessibilityLabel="Remember me" />
        </Specimen>
        <Specimen label="disabled">
          <LiveCheckbox accessibilityLabel={utensils} checked disabled>
            {utensils}
          </LiveCheckbox>
        </Specimen>
      </Specimens>
      <Specimens title="Checkbox button">
        <Specimen label="live" isWide>
          <LiveCheckboxButton isChecked heading="Add utensils to my bag" subheading="Fork, knife and napkin" />
        </Specimen>
        <Specimen label="unticked" isWide>
          <LiveCheckboxButton isChecked={false} heading="Include a bread roll" />
        </Specimen>
        <Specimen label="disabled" isWide>
          <LiveCheckboxButton isChecked isDisabled heading="Contactless delivery" />
        </Specimen>
      </Specimens>
      <Specimens title="Chips">
        <Specimen label="menu" isWide>
          <Channels />
        </Specimen>
        <Specimen label="outlined menu" isWide>
          <Channels palette="primaryOutline" />
        </Specimen>
        <Specimen label="badge and caption">
          <Chip value={diet} badge label={{ text: 'New' }} accessibilityLabel={diet}>
            {diet}
          </Chip>
        </Specimen>
      </Specimens>
      <Specimens title="Switch">
        {(['small', 'medium', 'large'] as const).map((size) => (
          <Specimen key={size} label={size}>
            <LiveSwitch size={size} value={size !== 'medium'} accessibilityLabel={`Use credit, ${size}`} />
          </Specimen>
        ))}
        <Specimen label="spinach, without icons">
          <LiveSwitch size="medium" palette="spinach" value showIcons={false} accessibilityLabel="Order updates" />
        </Specimen>
        <Specimen label="disabled, off">
          <LiveSwitch disabled accessibilityLabel="Offers" />
        </Specimen>
        <Specimen label="disabled, on">
          <LiveSwitch disabled value accessibilityLabel="News" />
        </Specimen>
      </Specimens>
      <Specimens title="Radio group">
        <Specimen label="kale" isWide>
          <Sizes />
        </Specimen>
        <Specimen label="spinach" isWide>
          <Sizes palette="spinach" />
        </Specimen>
      </Specimens>
      <Specimens title="Rating">
        <Specimen label="out of five">
          <Score />
        </Specimen>
      </Specimens>
    </>
  );
}

const styles = StyleSheet.create({ score: { gap: SIZES[2] } });
