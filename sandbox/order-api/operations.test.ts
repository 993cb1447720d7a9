import { globSync, readFileSync } from 'node:fs';

import {
  type DocumentNode,
  type FragmentDefinitionNode,
  isAbstractType,
  Kind,
  parse,
  print,
  validate,
  visit,
} from 'graphql';

import { answerSize, maxAnswerSize } from './answerSize.ts';
import { rootFields } from './rootFields.ts';
import { schema } from './schema.ts';

const files = globSync(['schema/operations/**/*.graphql', 'src/**/*.graphql']);
const documents = new Map(files.map((file) => [file, parse(readFileSync(file, 'utf8'))]));

function fragmentsOf(document: DocumentNode): FragmentDefinitionNode[] {
  return document.definitions.filter((definition) => definition.kind === Kind.FRAGMENT_DEFINITION);
}

const allFragments = [...documents.values()].flatMap(fragmentsOf);

/** Adds the fragments of other files that the document uses. */
function complete(document: DocumentNode): DocumentNode {
  const definitions = [...document.definitions];
  const known = new Set(fragmentsOf(document).map(({ name }) => name.value));
  for (const definition of definitions) {
    visit(definition, {
      FragmentSpread({ name }) {
        const fragment = allFragments.find((each) => each.name.value === name.value);
        if (!fragment || known.has(name.value)) return;
        known.add(name.value);
        definitions.push(fragment);
      },
    });
  }
  return { ...document, definitions };
}

test.each([...documents])('the schema answers %s', (_file, document) => {
  const errors = validate(schema, complete(document)).filter(({ message }) => !message.endsWith('is never used.'));
  expect(errors).toEqual([]);
  expect(answerSize(complete(document))).toBeLessThan(maxAnswerSize / 2);
});

/** With such a fragment, the app's cache throws at a union's member that is newer than the app. */
test('no fragment stands on a union or an interface', () => {
  const conditions = [...documents.values()].flatMap((document) => [...print(document).matchAll(/ on (\w+)/g)]);
  const types = conditions.map(([, name = '']) => schema.getType(name));
  expect(types.filter(isAbstractType)).toEqual([]);
});

test('the sandbox answers every document of the app', () => {
  const fields = [...documents].flatMap(([file, { definitions }]) =>
    file.startsWith('src')
      ? definitions.flatMap((definition) =>
          definition.kind === Kind.OPERATION_DEFINITION ? definition.selectionSet.selections : [],
        )
      : [],
  );
  const names = fields.flatMap((field) => (field.kind === Kind.FIELD ? field.name.value : []));
  expect(names.filter((name) => !(name in rootFields))).toEqual([]);
});
