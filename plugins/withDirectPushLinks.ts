import { type ConfigPlugin, withStringsXml } from 'expo/config-plugins';

/**
 * On Android, the link of a push starts the app. By default, the messaging service's package starts the app first, and
 * hands over the link before Expo listens.
 */
const withDirectPushLinks: ConfigPlugin = (config) =>
  withStringsXml(config, (android) => {
    const item = { $: { name: 'com_braze_push_deep_link_back_stack_activity_enabled' }, _: 'false' };
    Object.assign(android.modResults.resources, { bool: [item] });
    return android;
  });

export default withDirectPushLinks;
