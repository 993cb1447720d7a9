import { Accuracy, getCurrentPositionAsync, getLastKnownPositionAsync, type LocationOptions } from 'expo-location';

/** A position of the last minute is used again, because a new one takes seconds. */
const FRESH_MS = 60_000;

/** Finds out where the device is. This needs the permission, and may take forever. */
export async function findPosition({ mayAsk }: { mayAsk: boolean }) {
  const options: LocationOptions & PositionOptions = {
    accuracy: Accuracy.Balanced,
    // When the location is switched off, Android would show this dialog at each attempt.
    mayShowUserSettingsDialog: mayAsk,
    // Otherwise, the package lets browsers give the page's first position forever.
    maximumAge: FRESH_MS,
  };
  return (await getLastKnownPositionAsync({ maxAge: FRESH_MS })) ?? getCurrentPositionAsync(options);
}
