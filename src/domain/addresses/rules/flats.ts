import { slugify } from '@/common/text/text';

interface FoundAddress {
  /** House number and street. */
  street?: string;
  /** The whole address in one line. */
  formattedAddress?: string;
}

/** The flat that a found address names behind its street: "Apt 1" in "34 Main St Apt 1, Troy, NY". Empty without one. */
export function getFlat({ street = '', formattedAddress = '' }: FoundAddress): string {
  const [firstLine = ''] = formattedAddress.split(',');
  return firstLine.startsWith(`${street} `) ? firstLine.slice(street.length).trim() : '';
}

const getNumber = (flat?: string | null) => slugify(flat ?? '').replace(/^(apt|apartment|unit)-/, '');

/** Guests write "Apt. 1", "#1" and "1" for the same flat. */
export const checkIfSameFlat = (flat?: string | null, other?: string | null) => getNumber(flat) === getNumber(other);
