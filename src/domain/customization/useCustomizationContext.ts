import { shallowEqual, useSelector } from '@xstate/react';

import { type CustomizationValues, getValuesReader } from './customizationValues';
import type { CustomizationActor } from './machine/customizationMachine';

/** Reads one thing of a dish. The caller is drawn again only when that has changed. */
export function useCustomizationValue<Value>(
  actor: CustomizationActor,
  select: (values: CustomizationValues) => Value,
): Value {
  const read = getValuesReader(actor);
  return useSelector(actor, (snapshot) => select(read(snapshot)));
}

/** Reads the named values of a dish. The caller is drawn again only when one of them has changed. */
export function useCustomizationContext<Name extends keyof CustomizationValues>(
  actor: CustomizationActor,
  ...names: readonly Name[]
): Pick<CustomizationValues, Name> {
  const read = getValuesReader(actor);
  return useSelector(actor, (snapshot) => pick(read(snapshot), names), shallowEqual);
}

function pick<Values, Name extends keyof Values>(values: Values, names: readonly Name[]): Pick<Values, Name> {
  return Object.fromEntries(names.map((name) => [name, values[name]])) as Pick<Values, Name>;
}
