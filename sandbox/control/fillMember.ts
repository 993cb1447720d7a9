import { isEnumType, isListType, isNonNullType, isObjectType, isScalarType } from 'graphql';

import { schema } from '../order-api/schema.ts';

const scalars: Record<string, unknown> = { String: 'Answered on request.', ID: '1', Int: 1, Float: 1, Boolean: true };

/** Completes a union member that somebody asked for by name, so that a test writes only what it cares about. */
export function fillMember(member: { __typename: string } & Record<string, unknown>): Record<string, unknown> {
  const type = schema.getType(member.__typename);
  if (!isObjectType(type)) throw new Error(`The order API has no object type "${member.__typename}".`);
  const filled: Record<string, unknown> = { ...member };
  for (const field of Object.values(type.getFields())) {
    if (field.name in filled || !isNonNullType(field.type)) continue;
    const { ofType } = field.type;
    if (isListType(ofType)) filled[field.name] = [];
    else if (isScalarType(ofType)) filled[field.name] = scalars[ofType.name];
    else if (isEnumType(ofType)) filled[field.name] = ofType.getValues()[0]?.value;
    else throw new Error(`Give "${field.name}" of ${member.__typename}: it can't be made up.`);
  }
  return filled;
}
