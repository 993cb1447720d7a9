import Constants from 'expo-constants';

import { settingNames } from './settingNames';

type SettingName = (typeof settingNames)[number];
export type EnvVars = Readonly<Partial<Record<SettingName, string>>>;

/** The settings come with the build and stay the same while the app runs, so they are read once. */
const envVars: EnvVars = Object.fromEntries(
  settingNames.flatMap((name) => {
    const value: unknown = Constants.expoConfig?.extra?.[name];
    return typeof value === 'string' ? [[name, value]] : [];
  }),
);

/** The settings of this build. Each may be missing, and the code that reads it handles that. */
export function getEnvVars(): EnvVars {
  return envVars;
}
