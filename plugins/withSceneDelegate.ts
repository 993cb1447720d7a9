import { copyFile } from 'node:fs/promises';
import { join } from 'node:path';

import { type ConfigPlugin, withDangerousMod } from 'expo/config-plugins';

/** Puts our `SceneDelegate` in the place of the template's, which is empty. */
const withSceneDelegate: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'ios',
    async (ios) => {
      const { projectRoot, platformProjectRoot, projectName = '' } = ios.modRequest;
      const file = 'SceneDelegate.swift';
      await copyFile(join(projectRoot, 'plugins', file), join(platformProjectRoot, projectName, file));
      return ios;
    },
  ]);

export default withSceneDelegate;
