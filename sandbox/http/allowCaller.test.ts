import { IncomingMessage, ServerResponse } from 'node:http';
import { Socket } from 'node:net';

import { allowCaller } from './allowCaller.ts';

test.each([
  ['a phone', undefined, true],
  ['the app', 'http://localhost:8081', true],
  ['the app on a phone’s browser', 'http://192.168.1.20:8081', true],
  ['a web page', 'https://example.com', false],
  ['a web page with a local-looking name', 'http://localhost.example.com', false],
  ['a web page with a name like an address', 'http://10.0.0.1.example.com', false],
  ['a file', 'null', false],
])('%s (%s) is let in: %s', (_, origin, isWelcome) => {
  const request = Object.assign(new IncomingMessage(new Socket()), { method: 'POST', headers: { origin } });
  expect(allowCaller(request, new ServerResponse(request))).toBe(isWelcome);
});
