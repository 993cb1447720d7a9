export interface PermissionResponse {
  status: 'granted' | 'denied' | 'undetermined';
  /** Whether the device would show its prompt once more. */
  canAskAgain: boolean;
}

/** One of the permissions that a phone or a browser keeps for its owner to give. */
export interface DevicePermission {
  /** Whether this device has the ability at all. */
  isAvailable: boolean;
  /** Shows nothing to the guest. */
  read(): Promise<PermissionResponse>;
  /** Shows the device's own prompt, and answers once the guest has. */
  request(): Promise<PermissionResponse>;
}
