import { useEffect, useState } from 'react';

import { noop } from '@/common/functions/noop';

type PhoneNumberTools = typeof import('./phoneNumberTools');

let loadedTools: PhoneNumberTools | undefined;

/** There are none until they are loaded: a field does without them for a moment, or for longer on a bad network. */
export function usePhoneNumberTools(): PhoneNumberTools | undefined {
  const [tools, setTools] = useState(loadedTools);

  useEffect(() => {
    if (tools) return;
    import('./phoneNumberTools').then((module) => {
      loadedTools = module;
      setTools(module);
    }, noop);
  }, [tools]);

  return tools;
}
