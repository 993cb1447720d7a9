/** Keeps the listeners of one kind of event. `follow` also suits `useSyncExternalStore`. */
export function createListeners<News extends unknown[] = []>() {
  const listeners = new Set<(...news: News) => void>();
  return {
    /** Calls the listener at each event, until the returned function is called. */
    follow(listener: (...news: News) => void): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    tell(...news: News): void {
      for (const listener of listeners) listener(...news);
    },
  };
}
