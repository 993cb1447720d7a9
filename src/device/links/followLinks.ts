import { Linking } from 'react-native';

let hasTakenFirst = false;

/** Tells of each link that leads to the app, the one that has opened it first. Gives what ends it. */
export function followLinks(follow: (url: string) => void): () => void {
  const report = (url?: string | null) => {
    if (url) follow(url);
  };
  const subscription = Linking.addEventListener('url', ({ url }) => report(url));
  if (!hasTakenFirst) Linking.getInitialURL().then(report);
  hasTakenFirst = true;
  return () => subscription.remove();
}
