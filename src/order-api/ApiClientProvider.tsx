import { type PropsWithChildren, useState } from 'react';
import { Provider } from 'urql';

import { createClient } from './createClient';

export function ApiClientProvider({ children }: PropsWithChildren) {
  const [client] = useState(createClient);
  return <Provider value={client}>{children}</Provider>;
}
