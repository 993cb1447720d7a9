import schema from '../schemaDocument.generated';

/** The fields of each object type of the order API. */
export const fieldsByType = new Map<string, readonly string[]>(
  schema.__schema.types.flatMap((type) =>
    type.kind === 'OBJECT' ? [[type.name, type.fields.map(({ name }) => name)] as const] : [],
  ),
);
