import { createListener, silenceFailures } from '@/services/outside/listeningServices';

interface Meal {
  eatenAt: Date;
  /** When a dish is written again, the same id replaces the old entry. */
  dishes: readonly { id: string; name: string; calories?: number | null }[];
}

/** The health data that a phone keeps for its owner. */
interface HealthRecords {
  isAvailable(): boolean;
  writeMeal(meal: Meal): Promise<void>;
}

/** Only iPhones have health records. The native module for them isn't built yet. */
export const healthRecords: HealthRecords = {
  isAvailable: () => false,
  ...silenceFailures(createListener('Health records', ['writeMeal'])),
};
