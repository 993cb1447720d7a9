const { createHash, randomUUID } = require('node:crypto');
const core = require('expo-modules-core');
const { Dimensions, TurboModuleRegistry, UIManager } = require('react-native');

const { default: appConfig } = require('../../app.config.ts');

const { SharedObject } = core;

function doNothing(name) {
  if (name.endsWith('Async')) return Promise.resolve();
  // A function that adds a listener returns a subscription, which the app can end.
  return /^(add|on)[A-Z]/.test(name) ? { remove() {} } : undefined;
}

/** Makes a native module with the given functions only. Every other function does nothing. */
const standIn = (functions = {}) =>
  new Proxy(functions, { get: (module, name) => module[name] ?? (() => doNothing(name)) });

/** The native part of React Native's `fetch`. It really sends the requests. */
class NativeResponse extends SharedObject {
  answer = { headers: [], status: -1, url: '' };
  get _rawHeaders() {
    return [...this.answer.headers];
  }
  get status() {
    return this.answer.status;
  }
  get statusText() {
    return '';
  }
  get url() {
    return this.answer.url;
  }
  get redirected() {
    return false;
  }
  get bodyUsed() {
    return false;
  }
  async startStreaming() {
    return new Uint8Array(await this.answer.arrayBuffer());
  }
  cancelStreaming() {}
  arrayBuffer() {
    return this.answer.arrayBuffer();
  }
  text() {
    return this.answer.text();
  }
}

class NativeRequest extends SharedObject {
  constructor(response) {
    super();
    this.response = response;
  }
  async start(url, { method, headers }, body) {
    this.response.answer = await globalThis.callNetwork(url, { method, headers, body: body && Buffer.from(body) });
  }
  cancel() {}
}

const granted = { status: 'granted', granted: true, canAskAgain: true, expires: 'never' };
const undetermined = { ...granted, status: 'undetermined', granted: false };
const permission = { getPermissionsAsync: async () => undetermined, requestPermissionsAsync: async () => granted };
const secrets = new Map();

/** A film that never gets beyond its first moment. */
class VideoPlayer extends SharedObject {
  status = 'idle';
  play() {}
  pause() {}
  replace() {}
  async replaceAsync() {}
}

const modules = {
  ExpoFetchModule: { NativeRequest, NativeResponse },
  // These settings lead the app to this test's sandbox.
  ExponentConstants: { manifest: JSON.stringify(appConfig({ config: {} })), executionEnvironment: 'bare' },
  ExpoSecureStore: standIn({
    getValueWithKeyAsync: async (key) => secrets.get(key) ?? null,
    setValueWithKeyAsync: async (value, key) => void secrets.set(key, value),
    deleteValueWithKeyAsync: async (key) => void secrets.delete(key),
  }),
  ExpoNotificationPermissionsModule: standIn(permission),
  ExpoTrackingTransparency: standIn(permission),
  ExpoCryptoAES: { EncryptionKey: SharedObject, SealedData: SharedObject },
  ExpoHaptics: standIn(),
  ExpoVideo: standIn({ VideoPlayer }),
  ExpoUpdates: standIn({ isEnabled: false }),
  ExpoNetwork: standIn({ getNetworkStateAsync: async () => ({ isConnected: true, isInternetReachable: true }) }),
  ExpoLocation: standIn({
    getForegroundPermissionsAsync: async () => undetermined,
    requestForegroundPermissionsAsync: async () => granted,
    getCurrentPositionAsync: async () => ({ coords: { latitude: 40.72, longitude: -74 }, timestamp: 1 }),
  }),
  ExpoCrypto: standIn({
    randomUUID,
    digestStringAsync: async (_, text) => createHash('sha256').update(text).digest('base64'),
  }),
};
core.requireOptionalNativeModule = (name) => modules[name] ?? null;
core.requireNativeModule = (name) => modules[name] ?? standIn();
UIManager.getViewManagerConfig = () => ({ Commands: {} });
TurboModuleRegistry.getEnforcing = (name) => TurboModuleRegistry.get(name) ?? standIn();

const size = { width: 390, height: 844, scale: 3, fontScale: 1 };
Dimensions.set({ window: size, screen: size });
/** React Native's elements have this method, but its mocks lack it. */
jest.requireActual('@react-native/jest-preset/jest/MockNativeMethods').default.getBoundingClientRect = () => ({
  ...{ x: 0, y: 0, left: 0, top: 0, right: 100, bottom: 50, width: 100, height: 50 },
});

jest.mock('react-native-gesture-handler/lib/module/handlers/gestures/installUIRuntimeBindings', () => ({
  installUIRuntimeBindings() {},
}));
// Without this module, the app's storage lives in memory.
jest.mock('react-native-nitro-modules', () => ({ NitroModules: {} }));
