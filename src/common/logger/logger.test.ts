import { logger } from './logger';

const lines: unknown[][] = [];

beforeEach(() => {
  lines.length = 0;
  for (const level of ['debug', 'info', 'warn', 'error'] as const) {
    jest.spyOn(console, level).mockImplementation((...values) => lines.push([level, ...values]));
  }
});

afterEach(() => jest.restoreAllMocks());

it('names the scope on each of its lines', () => {
  logger.extend('MAP').warn('No pins', 3);
  logger.warn('No scope');
  expect(lines).toEqual([
    ['warn', '[MAP]', 'No pins', 3],
    ['warn', 'No scope'],
  ]);
});

it('switches a scope by name for every logger of that name, whichever came first', () => {
  const before = logger.extend('Reorder');
  logger.disable('Reorder');
  const after = logger.extend('Reorder');
  before.error('hidden');
  after.error('hidden');
  logger.extend('Other').error('shown');
  logger.enable('Reorder');
  before.error('shown');
  expect(lines.map((line) => line.at(-1))).toEqual(['shown', 'shown']);
});

it('writes warnings and errors only in a store build', () => {
  jest.replaceProperty(globalThis as unknown as { __DEV__: boolean }, '__DEV__', false);
  for (const level of ['debug', 'info', 'warn', 'error'] as const) logger[level]('line');
  expect(lines).toEqual([
    ['warn', 'line'],
    ['error', 'line'],
  ]);
});

it('never writes credentials', () => {
  const session = { csrfToken: 'hush', customer: { id: 7, password: 'hush hush' }, isTokenStored: true, self: {} };
  session.self = session;
  const error = Object.assign(new Error('GET /callback?id_token=hush&state=1 failed'), {
    request: { headers: { 'x-csrf-token': 'hush', ApiAuthorizationToken: 'hush', Accept: 'text/html' } },
  });
  logger.error(session, [error], '{"event":"LOGIN","refresh_token":"hush hush"}', 'Authorization: Bearer hush');

  const [, written, [writtenError], frameMessage, header] = lines[0] as [
    string,
    typeof session,
    [Error],
    string,
    string,
  ];
  expect(written).toMatchObject({ customer: { id: 7 }, isTokenStored: true });
  expect(written.self).toBe(written);
  expect(writtenError).toBeInstanceOf(Error);
  expect(writtenError).toMatchObject({ request: { headers: { Accept: 'text/html' } } });
  const everything = [written.csrfToken, written.customer, writtenError.stack, writtenError.message, writtenError];
  expect(JSON.stringify([...everything, frameMessage, header])).not.toContain('hush');
  expect(frameMessage).toContain('LOGIN');
  expect(writtenError.message).toContain('state=1');
});

it.each(['x-csrf-token: hush', 'Cookie:hush', 'signed in with eyJhbGci.eyJlbWFp.hush'])(
  'hides the secret in "%s"',
  (text) => {
    logger.info(text, 'done');
    expect(lines).toEqual([['info', expect.not.stringContaining('hush'), 'done']]);
  },
);

it('writes the rest of a line when one of its values cannot be read', () => {
  const broken = {
    get name(): string {
      throw new Error('gone');
    },
  };
  logger.error('Failed', broken);
  expect(lines).toEqual([['error', 'Failed', '[unreadable]']]);
});
