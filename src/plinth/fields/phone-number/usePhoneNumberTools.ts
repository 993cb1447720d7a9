/*
 * Loads the phone number tools on first use and shares them through a module variable, so fields
 * mounted later have them from their first render.
 */
import { useEffect, useState } from 'react';

import { loadPhoneNumberTools } from './loadPhoneNumberTools';

type PhoneNumberTools = Awaited<ReturnType<typeof loadPhoneNumberTools>>;

let loadedTools: PhoneNumberTools | undefined;

const RETRY_MS = 5_000;

/** The tools for phone numbers. Until they have loaded, a field works without them. */
export function usePhoneNumberTools(): PhoneNumberTools | undefined {
  const [tools, setTools] = useState(loadedTools);

  useEffect(() => {
    if (tools) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isWanted = true;
    const load = () =>
      loadPhoneNumberTools().then(
        (newTools) => {
          loadedTools = newTools;
          setTools(newTools);
        },
        () => {
          if (isWanted) timer = setTimeout(load, RETRY_MS);
        },
      );
    load();
    return () => {
      // Clearing the timer isn't enough: a load still pending at unmount could fail afterwards and
      // start another retry.
      isWanted = false;
      clearTimeout(timer);
    };
  }, [tools]);

  return tools;
}
