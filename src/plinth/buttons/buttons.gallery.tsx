/*
 * Shows the buttons and tags of this folder side by side, grouped by palette, size, choice,
 * special place and tag. The palette and size sections are built from the tables that the buttons
 * themselves use, so a new entry there appears here without further work. The only state is the
 * chosen address type; the other specimens are fixed examples.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { BackButton } from './BackButton';
import { Button } from './Button';
import { ButtonBag } from './ButtonBag';
import { ButtonCenterLocation } from './ButtonCenterLocation';
import { ButtonFluid } from './ButtonFluid';
import { ButtonGroup } from './ButtonGroup';
import { ButtonPalette } from './ButtonPalette';
import { ButtonSearch } from './ButtonSearch';
import { ButtonZoom } from './ButtonZoom';
import { buttonSizes } from './buttonSizes';
import { TagLabel } from './TagLabel';

export const title = 'Buttons';

/**
 * `Object.keys` is typed as plain strings, so the cast gives the names back their type, which
 * `Button` needs for `palette` and `size`. It holds as long as the table has no keys beyond those
 * of its type. The names come in the order in which the table lists them.
 */
const keysOf = <Key extends string>(table: Record<Key, unknown>) => Object.keys(table) as Key[];

/**
 * Together these cover an item with helper text, one without, and a disabled one. Without `as
 * const`, `value` is inferred as a string, which matches the state that `setAddressType` sets.
 */
const addressTypes = [
  { value: 'home', label: 'Home', helperText: 'Leave at the door' },
  { value: 'work', label: 'Work', helperText: 'Meet in the lobby' },
  { value: 'other', label: 'Other', disabled: true },
];

/** Palettes for dark backgrounds. */
const onDark: readonly string[] = ['cream', 'white', 'premium', 'limeOutlineFull', 'khakiMuted'];

/**
 * Some lists are kept by hand. A palette meant for dark grounds must be added to `onDark`, where a
 * misspelt name still compiles and merely has no effect. The tags are also spelled out, because
 * `TagLabel` doesn't export its table; there the compiler does catch a wrong name. The bag counts
 * 3 and 12 lie on either side of 10, where the tests expect `9+` in place of the number.
 */
export default function ButtonsGallery() {
  // Both groups share this value, so a choice in one also shows in the other. It starts with a
  // value from `addressTypes`; with any other, no item would be checked.
  const [addressType, setAddressType] = useState('home');
  return (
    <>
      <Specimens title="Palettes">
        {keysOf(ButtonPalette).map((palette) => (
          <Specimen key={palette} label={palette} isWide>
            <View style={[styles.row, onDark.includes(palette) && styles.dark]}>
              <Button palette={palette}>Add to bag</Button>
              <Button palette={palette} leftIcon="IconPlus">
                Add
              </Button>
              <Button palette={palette} isLoading>
                Add to bag
              </Button>
              <Button palette={palette} disabled>
                Sold out
              </Button>
            </View>
          </Specimen>
        ))}
      </Specimens>
      <Specimens title="Sizes">
        {keysOf(buttonSizes).map((size) => (
          <Specimen key={size} label={size}>
            <View style={styles.row}>
              <Button size={size}>Reorder</Button>
              <Button size={size} palette="muted" centerIcon="IconPlus" accessibilityLabel="Add" />
            </View>
          </Specimen>
        ))}
        <Specimen label="as wide as the page" isWide>
          <Button size="large" width="100%">
            Check out
          </Button>
        </Specimen>
      </Specimens>
      <Specimens title="Choice">
        <Specimen label="group">
          <ButtonGroup value={addressType} items={addressTypes} onChange={setAddressType} />
        </Specimen>
        <Specimen label="sharing the row" isWide>
          <ButtonGroup value={addressType} items={addressTypes} onChange={setAddressType} fluid />
        </Specimen>
      </Specimens>
      <Specimens title="For special places">
        <Specimen label="bag">
          <ButtonBag bagCount={3}>View bag</ButtonBag>
        </Specimen>
        <Specimen label="full bag">
          <ButtonBag bagCount={12}>View bag</ButtonBag>
        </Specimen>
        <Specimen label="map">
          <View style={styles.row}>
            <ButtonSearch />
            <ButtonCenterLocation />
            <ButtonZoom />
          </View>
        </Specimen>
        <Specimen label="way back">
          <BackButton label="Menu" />
        </Specimen>
        <Specimen label="bar" isWide>
          <ButtonFluid.Pressable>
            <ButtonFluid.Label>Check out</ButtonFluid.Label>
            <ButtonFluid.Text>$14.95</ButtonFluid.Text>
          </ButtonFluid.Pressable>
        </Specimen>
        <Specimen label="busy bar" isWide>
          <ButtonFluid.Pressable isLoading>
            <ButtonFluid.Icon name="IconBagFill" />
            <ButtonFluid.Label>Check out</ButtonFluid.Label>
          </ButtonFluid.Pressable>
        </Specimen>
        <Specimen label="disabled bar" isWide>
          <ButtonFluid.Pressable disabled>
            <ButtonFluid.Label disabled>Check out</ButtonFluid.Label>
            <ButtonFluid.Text disabled>$0.00</ButtonFluid.Text>
          </ButtonFluid.Pressable>
        </Specimen>
      </Specimens>
      <Specimens title="Tags">
        {(['primary', 'secondary', 'tertiary', 'light', 'kiwi'] as const).map((palette) => (
          <Specimen key={palette} label={palette}>
            <TagLabel palette={palette}>Seasonal</TagLabel>
          </Specimen>
        ))}
      </Specimens>
    </>
  );
}

/**
 * `row` wraps, so that four buttons of a long palette still fit a narrow screen. The padding of
 * `dark` lets the ground show around the buttons, not just between them.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: SIZES[3] },
  dark: { backgroundColor: COLORS.FOREST, padding: SIZES[3] },
});
