type Text = string | null | undefined;

interface LocationInput {
  id?: Text;
  googlePlaceId?: Text;
  name?: Text;
  city?: Text;
  state?: Text;
  zipCode?: Text;
}

/** A restaurant, or a place that search suggests and that has no id of its own yet, as events describe it. */
export function telemetryLocationFromInput(location: LocationInput) {
  return {
    id: location.id || location.googlePlaceId || '',
    name: location.name ?? '',
    city: location.city ?? '',
    state: location.state ?? '',
    zip: location.zipCode ?? '',
  };
}
