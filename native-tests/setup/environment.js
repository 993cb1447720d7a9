const { spawn } = require('node:child_process');
const { once } = require('node:events');

const preset = require('jest-expo/android/jest-preset');
const ReactNativeEnvironment = require(preset.testEnvironment);

/** The environment of one test file: a phone, with a sandbox of its own. */
module.exports = class PhoneEnvironment extends ReactNativeEnvironment {
  async setup() {
    await super.setup();
    this.sandbox = spawn(process.execPath, ['sandbox/server.ts'], {
      env: { ...process.env, SANDBOX_PORT: '0' },
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    const { value: greeting } = await this.sandbox.stdout.iterator({ destroyOnReturn: false }).next();
    if (!greeting) throw new Error('The sandbox did not start.');
    this.sandbox.stdout.resume();
    this.global.process.env.SANDBOX_PORT = /port (\d+)/.exec(greeting)[1];
    // The app uses React Native's own `fetch`. Its native part needs Node's to reach the network.
    this.global.callNetwork = fetch;
  }

  async teardown() {
    if (this.sandbox?.kill()) await once(this.sandbox, 'exit');
    await super.teardown();
  }
};
