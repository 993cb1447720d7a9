import type { SelectedAddress } from './SelectedAddress';

/** An address found for a typed text. */
export interface AddressSuggestion {
  id: string;
  /** In one line. */
  text: string;
  /** The pieces of the text that match what was typed. */
  highlights?: readonly string[];
  /** What it consists of. Google has to be asked for that. */
  getAddress: () => SelectedAddress | Promise<SelectedAddress>;
}
