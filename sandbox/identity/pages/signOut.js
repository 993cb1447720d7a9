/*
 * Signs the browser out on loading and reports success or failure.
 */
import { tellApp } from './app.js';

const isDone = await fetch('/identity/sign-out', { method: 'POST' }).then(
  ({ ok }) => ok,
  () => false,
);
tellApp(isDone ? 'LOGOUT_SUCCESS' : 'LOGOUT_ERROR');
