require('./missingBuiltIns.js');

/** React Native 0.88's elements claim to be the browser's, with hardly any of their methods. Its mocks hide that. */
class HostElement {}
Object.defineProperty(HostElement, Symbol.hasInstance, { value: (element) => typeof element?.measure === 'function' });
for (const name of ['EventTarget', 'Element', 'HTMLElement']) globalThis[name] = HostElement;
