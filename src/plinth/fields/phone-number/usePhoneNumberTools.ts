import { useEffect, useState } from 'react';

import { noop } from '@/common/functions/functions';

import { loadPhoneNumberTools } from './loadPhoneNumberTools';

type PhoneNumberTools = Awaited<ReturnType<typeof loadPhoneNumberTools>>;

let loadedTools: PhoneNumberTools | undefined;

/** There are none until they are loaded: a field does without them for a moment, or for longer on a bad network. */
export function usePhoneNumberTools(): PhoneNumberTools | undefined {
  const [tools, setTools] = useState(loadedTools);

  useEffect(() => {
    if (tools) return;
    loadPhoneNumberTools().then((newTools) => {
      loadedTools = newTools;
      setTools(newTools);
    }, noop);
  }, [tools]);

  return tools;
}
