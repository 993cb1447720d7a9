import { TestApi } from '../orders/testApi.ts';

const menuOf = (fields: string) => `menu { categories { products { restaurant { id ${fields} } } } }`;
const steps = Array.from(
  { length: 30 },
  (_, step) => `fragment Step${step} on Restaurant { a: ${menuOf(`...Step${step + 1}`)} b: ${menuOf('')} }`,
);

test.each([
  ['menus within menus', `{ restaurant(id: "101") { ${menuOf(menuOf(menuOf('')))} } }`],
  [
    'fragments within fragments',
    `{ restaurant(id: "101") { ...Step0 } } ${steps.join(' ')} fragment Step30 on Restaurant { id }`,
  ],
])('%s are refused, not answered for minutes', async (_, document) => {
  await expect(new TestApi().ask(document)).rejects.toThrow('This asks for too much at once.');
});
