import { readdirSync, readFileSync } from 'node:fs';
import {
  buildSchema,
  concatAST,
  type FragmentDefinitionNode,
  getNamedType,
  parse,
  type SelectionSetNode,
  TypeInfo,
  visit,
  visitWithTypeInfo,
} from 'graphql';

/** The cache identifies restaurants by slug. Without one, a restaurant gets a second record, and pages lose it. */
it('asks for the slug of every restaurant', () => {
  const schema = buildSchema(readFileSync('schema/order-api.graphql', 'utf8'));
  const paths = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((path) => path.endsWith('.graphql'));
  const documents = paths.map((path) => [path, parse(readFileSync(`src/${path}`, 'utf8'))] as const);
  const { definitions } = concatAST(documents.map(([, document]) => document));
  const fragments = new Map(
    definitions
      .filter((definition): definition is FragmentDefinitionNode => definition.kind === 'FragmentDefinition')
      .map((fragment) => [fragment.name.value, fragment.selectionSet]),
  );
  const hasSlug = (set: SelectionSetNode | undefined): boolean =>
    set?.selections.some((selection) => {
      if (selection.kind === 'Field') return selection.name.value === 'slug';
      return hasSlug(
        selection.kind === 'InlineFragment' ? selection.selectionSet : fragments.get(selection.name.value),
      );
    }) ?? false;

  const careless = documents.flatMap(([path, document]) => {
    const found: string[] = [];
    const types = new TypeInfo(schema);
    visit(
      document,
      visitWithTypeInfo(types, {
        Field({ selectionSet }) {
          const type = getNamedType(types.getType());
          if (type?.name === 'Restaurant' && !hasSlug(selectionSet)) found.push(path);
        },
      }),
    );
    return found;
  });
  expect(careless).toEqual([]);
});
