import { useEffect, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';

import { Overlay } from '../modals/Overlay';
import type { OptionValue } from '../pickers/Option';
import type { Placement } from '../placement/Placement';
import { BodyText } from '../text/BodyText';
import { SIZES } from '../theme/sizes';
import { useUniqueNativeID } from '../theme/useUniqueNativeID';
import { focusOnElement } from './focusOnElement';
import { SelectContent } from './SelectContent';
import type { SelectOption } from './SelectOption';
import { SelectTrigger } from './SelectTrigger';

export type SelectProps<Value extends OptionValue> = {
  label?: string;
  value?: Value;
  options: readonly SelectOption<Value>[];
  variation?: 'standard' | 'box';
  isLoading?: boolean;
  accessibilityLabel?: string;
  onSelect: (value: Value) => void;
};

/** A list that drops down from its trigger, for screens with room beside it. */
export function Select<Value extends OptionValue>({
  label,
  value,
  options,
  variation = 'standard',
  isLoading = false,
  accessibilityLabel,
  onSelect,
}: SelectProps<Value>) {
  const selectId = useUniqueNativeID('ot-select');
  const [isOpen, setIsOpen] = useState(false);
  const [width, setWidth] = useState(0);
  // Remembered, so that a select that once had to open upwards goes on doing so.
  const [placement, setPlacement] = useState<Placement>('bottom');
  const triggerRef = useRef<HostInstance>(null);
  const rowRef = useRef<HostInstance>(null);
  const isUntouched = useRef(true);

  useEffect(() => {
    if (!isOpen && !isUntouched.current) focusOnElement(triggerRef);
  }, [isOpen]);

  return (
    <View>
      {label ? (
        <BodyText size={4} style={variation === 'box' && styles.boxLabel}>
          {label}
        </BodyText>
      ) : null}
      <SelectTrigger
        ref={triggerRef}
        rowRef={rowRef}
        selectedOption={options.find((option) => option.value === value)?.label}
        opened={isOpen}
        accessibilityLabel={accessibilityLabel}
        selectId={selectId}
        variation={variation}
        isLoading={isLoading}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        onPress={() => {
          isUntouched.current = false;
          setIsOpen(!isOpen);
        }}
      />
      {isOpen && (
        <Overlay dismiss={() => setIsOpen(false)}>
          <SelectContent
            selectId={selectId}
            triggerRef={rowRef}
            width={width}
            placement={placement}
            setPlacement={setPlacement}
            value={value}
            options={options}
            accessibilityLabel={accessibilityLabel}
            onSelect={(chosen) => {
              onSelect(chosen);
              setIsOpen(false);
            }}
          />
        </Overlay>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ boxLabel: { paddingBottom: SIZES[2] } });
