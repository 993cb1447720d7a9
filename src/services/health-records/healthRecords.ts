import { createListener, silenceFailures } from '@/services/outside/listeningServices';

interface Meal {
  eatenAt: Date;
  /** By its id a dish that is written again replaces itself. */
  dishes: readonly { id: string; name: string; calories?: number | null }[];
}

/** What a phone notes down about the health of its owner. */
interface HealthRecords {
  isAvailable(): boolean;
  writeMeal(meal: Meal): Promise<void>;
}

/** Only iPhones keep them, and give them to a native module that is still to be built. */
export const healthRecords: HealthRecords = {
  isAvailable: () => false,
  ...silenceFailures(createListener('Health records', ['writeMeal'])),
};
