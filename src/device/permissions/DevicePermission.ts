export interface PermissionResponse {
  status: 'granted' | 'denied' | 'undetermined';
  /** Whether the device would show its prompt once more. */
  canAskAgain: boolean;
}

/** A permission that the owner of a phone or browser can give to the app. */
export interface DevicePermission {
  /** Whether this device has the ability at all. */
  isAvailable: boolean;
  /** Reads the permission without a prompt. */
  read(): Promise<PermissionResponse>;
  /** Shows the device's own prompt, and answers once the guest has. */
  request(): Promise<PermissionResponse>;
}
