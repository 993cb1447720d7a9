import {
  type GraphQLOutputType,
  type GraphQLSchema,
  isInterfaceType,
  isListType,
  isNonNullType,
  isObjectType,
  isUnionType,
} from 'graphql';

/** What a field's type says without its name: `[!]!` for a list that is always there and has no gaps. */
function printMarks(type: GraphQLOutputType): string {
  if (isNonNullType(type)) return `${printMarks(type.ofType)}!`;
  return isListType(type) ? `[${printMarks(type.ofType)}]` : '';
}

const join = (names: readonly { name: string }[]) => names.map(({ name }) => name).join(' ');

/**
 * A plugin of the code generator. It writes the part of the schema that the app's cache needs, in a tenth of the usual
 * schema document's size.
 */
export function plugin(schema: GraphQLSchema): string {
  const table: Record<string, string[]> = {};
  for (const type of Object.values(schema.getTypeMap()).sort((one, other) => (one.name < other.name ? -1 : 1))) {
    if (type.name.startsWith('__')) continue;
    if (isUnionType(type)) table[type.name] = ['UNION', join(type.getTypes())];
    if (!isObjectType(type) && !isInterfaceType(type)) continue;
    const fields = Object.values(type.getFields()).map((field) => field.name + printMarks(field.type));
    table[type.name] = [isObjectType(type) ? 'OBJECT' : 'INTERFACE', fields.join(' '), join(type.getInterfaces())];
  }
  return `export const schemaTable: Readonly<Record<string, readonly string[]>> = ${JSON.stringify(table, null, 2)};\n`;
}
