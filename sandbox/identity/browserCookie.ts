import type { Visit } from './Visit.ts';

const name = 'signed-in';

/** The secret by which the provider knows a browser again. */
export const browserCookie = {
  read({ request }: Visit): string {
    return new RegExp(`\\b${name}=([\\w-]+)`).exec(request.headers.cookie ?? '')?.[1] ?? '';
  },
  write({ response }: Visit, secret: string): void {
    response.setHeader('set-cookie', `${name}=${secret}; Path=/identity; HttpOnly; SameSite=Lax`);
  },
};
