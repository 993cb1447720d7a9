type Text = string | null | undefined;

interface AddressTexts {
  name?: Text;
  street?: Text;
  city?: Text;
  state?: Text;
  zipCode?: Text;
}

/** The address in one line, without what it lacks: "Home · 1 Main St, Springfield, IL 62701". */
export function formatGoogleAddress(address?: AddressTexts | null, withName = false, streetOnly = false): string {
  const { name, street, city, state, zipCode } = address ?? {};
  const region = [state, zipCode].filter(Boolean).join(' ');
  const line = (streetOnly ? [street] : [street, city, region]).filter(Boolean).join(', ');
  return line && withName && name ? `${name} · ${line}` : line;
}
