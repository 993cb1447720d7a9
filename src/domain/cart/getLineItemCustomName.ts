interface Names {
  customName?: string | null;
  productName?: string;
}

/** The guest's own name for a dish; null while the dish goes by its product's name. */
export function getLineItemCustomName({ customName, productName }: Names): string | null {
  return customName && customName !== productName ? customName : null;
}
