import { Linking } from 'react-native';

let hasTakenFirst = false;

/** Reports each link that opens the app, the first one included. Returns a function that ends this. */
export function followLinks(follow: (url: string) => void): () => void {
  const report = (url?: string | null) => {
    if (url) follow(url);
  };
  const subscription = Linking.addEventListener('url', ({ url }) => report(url));
  if (!hasTakenFirst) Linking.getInitialURL().then(report);
  hasTakenFirst = true;
  return () => subscription.remove();
}
