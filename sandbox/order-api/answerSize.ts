import {
  type DocumentNode,
  type GraphQLNamedType,
  getNamedType,
  getNullableType,
  isInterfaceType,
  isListType,
  isObjectType,
  Kind,
  type SelectionNode,
  type SelectionSetNode,
} from 'graphql';

import { schema } from './schema.ts';

/** Several times the size of the app's largest answer. The sandbox still answers it within a second. */
export const maxAnswerSize = 100_000;
const usualListLength = 10;

/**
 * Estimates how many fields a document's largest operation asks for. A short document may ask for millions, with a menu
 * within a dish within a menu.
 */
export function answerSize({ definitions }: DocumentNode): number {
  const fragmentSizes = new Map<string, number>();

  function sizeOfFragment(name: string): number {
    const known = fragmentSizes.get(name);
    if (known !== undefined) return known;
    const fragment = definitions.find((each) => each.kind === Kind.FRAGMENT_DEFINITION && each.name.value === name);
    const size = fragment?.kind === Kind.FRAGMENT_DEFINITION ? sizeOfAll(fragment.selectionSet, typeOf(fragment)) : 0;
    fragmentSizes.set(name, size);
    return size;
  }

  function sizeOf(selection: SelectionNode, parent?: GraphQLNamedType): number {
    if (selection.kind === Kind.FRAGMENT_SPREAD) return sizeOfFragment(selection.name.value);
    if (selection.kind === Kind.INLINE_FRAGMENT) return sizeOfAll(selection.selectionSet, typeOf(selection) ?? parent);
    const hasFields = isObjectType(parent) || isInterfaceType(parent);
    const type = hasFields && parent.getFields()[selection.name.value]?.type;
    if (!type || !selection.selectionSet) return 1;
    const length = isListType(getNullableType(type)) ? usualListLength : 1;
    return 1 + length * sizeOfAll(selection.selectionSet, getNamedType(type));
  }

  function sizeOfAll({ selections }: SelectionSetNode, parent?: GraphQLNamedType): number {
    return selections.reduce((total, selection) => total + sizeOf(selection, parent), 0);
  }

  const sizes = definitions.map((definition) => {
    if (definition.kind !== Kind.OPERATION_DEFINITION) return 0;
    return sizeOfAll(definition.selectionSet, schema.getRootType(definition.operation) ?? undefined);
  });
  return Math.max(...sizes);
}

function typeOf({ typeCondition }: { typeCondition?: { name: { value: string } } }): GraphQLNamedType | undefined {
  return typeCondition && schema.getType(typeCondition.name.value);
}
