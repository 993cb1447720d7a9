import { useState } from 'react';
import { useIntl } from 'react-intl';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';

import { getEnvVars } from '@/common/settings/getEnvVars';
import { tryToOpenUrl } from '@/device/links/tryToOpenUrl';
import type { FeatureFlagKey } from '@/domain/flags/featureFlagDefaults';
import { useLaunchDarkly } from '@/domain/flags/OrderLaunchDarklyProvider';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { BackButton, Button } from '@/plinth/buttons';
import { Switch } from '@/plinth/choices';
import { TextField } from '@/plinth/fields';
import { Icon } from '@/plinth/icons';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';
import { linkKeyProps } from '@/plinth/theme/keyProps';

import { filterFlags, getFlagValue, orderFlags, showFlagValue } from './flagEditing';

/** A list of all feature flags, whose values can be changed for this device only. */
export function FeatureFlagSwitcher() {
  const { formatMessage } = useIntl();
  const { flagOverrides, defaultFlags, overrideFeatureFlag, clearFeatureFlagOverrides } = useLaunchDarkly();
  const [filter, setFilter] = useState('');
  // The order is computed only once, so that a row doesn't move when it is switched.
  const [keys, setKeys] = useState(() => orderFlags(defaultFlags, flagOverrides));
  const [edited, setEdited] = useState<{ key: FeatureFlagKey; text: string }>();

  const clear = () => {
    clearFeatureFlagOverrides();
    setKeys(orderFlags(defaultFlags, {}));
  };
  const edit = (key: FeatureFlagKey) =>
    setEdited({ key, text: showFlagValue(flagOverrides[key] ?? defaultFlags[key]) });

  return (
    <View style={styles.switcher}>
      <View style={styles.header}>
        <BodyText role="heading" aria-level={3} sizeMatch={['18']} bold style={styles.wide}>
          {formatMessage({ id: '+So5Yx', defaultMessage: 'Feature flag switcher' })}
        </BodyText>
        <Button palette="caution" disabled={Object.keys(flagOverrides).length === 0} onPress={clear}>
          {formatMessage({ id: 'rBpGQi', defaultMessage: 'Clear feature flag overrides' })}
        </Button>
      </View>
      {edited ? (
        <FeatureFlagEditor
          flagKey={edited.key}
          text={edited.text}
          onChangeText={(text) => setEdited({ ...edited, text })}
          onCancel={() => setEdited(undefined)}
          onConfirm={() => {
            overrideFeatureFlag(edited.key, getFlagValue(edited.text));
            setEdited(undefined);
          }}
        />
      ) : (
        <>
          <TextField
            label={formatMessage({ id: 'debug-menu.filter', defaultMessage: 'Filter' })}
            autoCapitalize="none"
            autoCorrect={false}
            hideSubmitButton
            hideNoticeSpace
            value={filter}
            onChangeText={setFilter}
          />
          <FlatList
            data={filterFlags(keys, filter)}
            keyExtractor={(key) => key}
            keyboardShouldPersistTaps="handled"
            renderItem={({ item }) => (
              <FeatureFlag flagKey={item} updateFeatureFlag={overrideFeatureFlag} editFeatureFlag={edit} />
            )}
            style={styles.list}
            contentContainerStyle={styles.rows}
          />
        </>
      )}
    </View>
  );
}

interface FeatureFlagProps {
  flagKey: FeatureFlagKey;
  updateFeatureFlag: (key: FeatureFlagKey, value: boolean) => void;
  editFeatureFlag: (key: FeatureFlagKey) => void;
}

/** The address of the flag service's page for each of this app's flags. */
const { LD_FF_URL_BASE = 'https://app.launchdarkly.com/order-app/sandbox/features' } = getEnvVars();

function FeatureFlag({ flagKey, updateFeatureFlag, editFeatureFlag }: FeatureFlagProps) {
  const { formatMessage } = useIntl();
  const override = useLaunchDarkly().flagOverrides[flagKey];
  const served = useFeatureFlag(flagKey);
  const value = override ?? served;
  const isToggle = typeof value === 'boolean';
  const press = () => (isToggle ? updateFeatureFlag(flagKey, !value) : editFeatureFlag(flagKey));
  return (
    <View style={styles.row}>
      <View style={[styles.flag, value === true && styles.selected]}>
        {isToggle && <Switch accessibilityLabel={flagKey} value={value} onChange={press} />}
        {/* The switch already tells a screen reader everything, so this row is hidden from it. */}
        <Pressable
          role="button"
          onPress={press}
          {...(isToggle && { 'aria-hidden': true, tabIndex: -1 })}
          style={[styles.name, focusRing]}
        >
          {!isToggle && <Icon name="IconEdit" width={24} height={24} />}
          <BodyText size={4} bold={override !== undefined} style={styles.wide}>
            {flagKey}
          </BodyText>
        </Pressable>
      </View>
      <Pressable
        {...linkKeyProps}
        role="link"
        aria-label={formatMessage(
          { id: 'debug-menu.open', defaultMessage: 'Open {flag} in the console' },
          { flag: flagKey },
        )}
        onPress={() => tryToOpenUrl(`${LD_FF_URL_BASE}/${flagKey}`)}
        style={[styles.link, focusRing]}
      >
        <Icon name="IconLinkOut" width={20} height={20} color={theme.colors.WHITE} />
      </Pressable>
    </View>
  );
}

interface FeatureFlagEditorProps {
  flagKey: string;
  text: string;
  onChangeText: (text: string) => void;
  onCancel: () => void;
  onConfirm: () => void;
}

function FeatureFlagEditor({ flagKey, text, onChangeText, onCancel, onConfirm }: FeatureFlagEditorProps) {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.editor}>
      <BackButton
        label={flagKey}
        accessibilityLabel={formatMessage({ id: 'BmEVnL', defaultMessage: 'cancelEdit' })}
        onPress={onCancel}
      />
      <TextField
        multiline
        accessibilityLabel={flagKey}
        autoCapitalize="none"
        autoCorrect={false}
        hideNoticeSpace
        value={text}
        onChangeText={onChangeText}
        style={styles.value}
      />
      <Button size="large" onPress={onConfirm}>
        {formatMessage({ id: 'myIve4', defaultMessage: 'Confirm' })}
      </Button>
    </View>
  );
}

const { GRAY, APP_BACKGROUND, DARK_KALE, GREEN_4 } = theme.colors;

const styles = StyleSheet.create({
  switcher: { flexShrink: 1, gap: theme.spacing[4], padding: theme.spacing[4] },
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: theme.spacing[4],
    paddingBottom: theme.spacing[4],
    borderBottomWidth: 1,
    borderBottomColor: GRAY,
  },
  wide: { flex: 1 },
  list: { flexShrink: 1 },
  rows: { minHeight: 320, gap: theme.spacing[2], padding: theme.spacing[1] },
  row: { flexDirection: 'row', gap: theme.spacing[2] },
  flag: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: theme.spacing[2],
    borderWidth: 1,
    borderColor: GRAY,
    borderRadius: theme.radius.small,
    backgroundColor: APP_BACKGROUND,
  },
  selected: { borderColor: GREEN_4, backgroundColor: GREEN_4 },
  name: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[4],
    minHeight: 48,
    padding: theme.spacing[2],
  },
  link: {
    width: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.small,
    backgroundColor: DARK_KALE,
  },
  editor: { gap: theme.spacing[4] },
  value: { height: 210 },
});
