/** A newer bundle of the app, ready to run. */
export interface AvailableUpdate {
  id: string;
  /** The app version in the bundle, if the service names it. */
  targetVersion?: string;
}

/** Brings new bundles of the app without the store. */
export interface UpdateService {
  /** Whether the bundle that just started is always the newest, so that a check at the start would find nothing. */
  isFreshAtStart: boolean;
  /** Looks for a newer bundle than the one that runs, and loads it. */
  fetchUpdate(): Promise<AvailableUpdate | undefined>;
  /** Starts the app anew with the newest bundle. */
  restart(): Promise<void>;
}
