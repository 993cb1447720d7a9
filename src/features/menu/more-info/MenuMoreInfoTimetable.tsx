import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import type { TimetableGroup } from '@/domain/store/hours/generateStoreHoursTimetable';
import { theme } from '@/plinth/theme';

import { MenuMoreInfoText } from './MenuMoreInfoText';

interface MenuMoreInfoTimetableProps {
  timetable: readonly TimetableGroup[];
  /** They hold for now, in place of the regular ones. */
  isTemporary: boolean;
}

const dayMessage = {
  id: 'z+Ar7X',
  defaultMessage: '{week_day, select, sun {Sun} mon {Mon} tue {Tue} wed {Wed} thu {Thu} fri {Fri} sat {Sat} other {}}',
};

export function MenuMoreInfoTimetable({ timetable, isTemporary }: MenuMoreInfoTimetableProps) {
  const { formatMessage } = useIntl();
  if (timetable.length === 0) return null;

  const describe = ({ days, hours }: TimetableGroup) => {
    const week_day = formatMessage(dayMessage, { week_day: days.from });
    const times = { hours_from: hours.from, hours_to: hours.to };
    if (!days.to) {
      return formatMessage(
        { id: 'mgPqwI', defaultMessage: '{week_day} {hours_from} - {hours_to}' },
        { week_day, ...times },
      );
    }
    return formatMessage(
      { id: 'tZlxkq', defaultMessage: '{week_day_from} - {week_day_to} {hours_from} - {hours_to}' },
      { week_day_from: week_day, week_day_to: formatMessage(dayMessage, { week_day: days.to }), ...times },
    );
  };

  return (
    <View style={isTemporary && styles.panel}>
      {isTemporary && (
        <MenuMoreInfoText bold>
          {formatMessage({ id: 'Wi62SC', defaultMessage: 'This store currently has temporary hours' })}
        </MenuMoreInfoText>
      )}
      <View role="list">
        {timetable.map((group) => (
          <View key={group.days.from} role="listitem">
            <MenuMoreInfoText>{describe(group)}</MenuMoreInfoText>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    padding: theme.spacing[4],
    borderRadius: theme.radius.medium,
    backgroundColor: theme.colors.OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
});
