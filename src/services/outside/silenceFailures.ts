type Operations<Service> = Record<keyof Service, (...details: never[]) => Promise<void>>;

/** The same service, whose failures end here: one that only listens has nothing to tell that a guest should notice. */
export function silenceFailures<Service extends Operations<Service>>(service: Service): Service {
  const silent = Object.entries<(...details: never[]) => Promise<void>>(service).map(([name, operation]) => [
    name,
    async (...details: never[]) => {
      try {
        await operation(...details);
      } catch {
        // The guest's order matters, the report about it does not.
      }
    },
  ]);
  return Object.fromEntries(silent) as Service;
}
