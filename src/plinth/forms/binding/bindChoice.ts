import type { ComponentType } from 'react';

import { bindControl, type FormField } from './bindControl';

type ChoiceField = Pick<FormField, 'value' | 'onChange' | 'onBlur'> & {
  /** Stores a value. As nobody leaves a choice, each pick counts as a visit, which a form may validate after. */
  onChoose: (value: unknown) => void;
};

/** For controls that report a chosen value. The caller's own properties replace those that the form gives. */
export function bindChoice<ControlProps extends object, Given extends keyof ControlProps>(
  Control: ComponentType<ControlProps>,
  getGivenProps: (field: ChoiceField) => Pick<ControlProps, Given>,
) {
  type Props = Omit<ControlProps, Given> & Partial<Pick<ControlProps, Given>>;

  return bindControl<ControlProps, Props>(Control, ({ value, onChange, onBlur }, props: Props) => {
    const onChoose = (chosen: unknown) => {
      onChange(chosen);
      onBlur();
    };
    return { ...getGivenProps({ value, onChange, onBlur, onChoose }), ...props } as ControlProps;
  });
}
