import { useHeaderHeight } from '@react-navigation/elements';
import { Image, StyleSheet, View } from 'react-native';
import { attendanceImages } from '#/assets/images/attendance';
import { pickPastMonth } from '#/components/controls/picker/pickDay';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { HeaderImage } from '#/components/page/HeaderImage';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Card, Empty, ScrollView, Text } from '#/kit';
import { usePerson } from '#/screens/attendance/calendar/usePerson';
import { FilterBox } from '#/screens/attendance/filter/FilterBox';
import { getMonthSummaryStat } from '#/screens/attendance/requests/statistics';
import type { Role } from '#/screens/attendance/requests/types';
import type { Id } from '#/services/serviceAddresses';
import { useMonth } from '#/services/useToday';
import { px, themeColors } from '#/theme';
import { defaultBackground } from '#/utils/build';
import type { Guess } from '#/utils/links';
import { SummaryRow } from './SummaryRow';

type Params = { userId: Id; userType: Role; date: string; name: string | Guess };

/** One person's month: how often they came, rested, were late and so on, each with its days. */
export function SummaryScreen({ route }: ScreenProps<'AttendanceStack', Params>) {
  const { userId, role, name } = usePerson(route.params);
  const [month, setMonth] = useMonth(route.params?.date);
  const summary = useRequest(getMonthSummaryStat, [{ month, statisUser: userId, statisRole: role }]);
  const height = useHeaderHeight() + 50;

  return (
    <Container backgroundColor={themeColors.gray50}>
      <HeaderImage image={defaultBackground} height={height} style={styles.picture} />
      <Card style={styles.card}>
        <View style={styles.circle}>
          <Image source={attendanceImages.askForLeave} style={styles.icon} />
        </View>
        <Text variant="h2" numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <FilterBox text={month} onPress={async () => setMonth((await pickPastMonth(month)) ?? month)} />
      </Card>
      <Loaded request={summary}>
        {(rows) => (
          <ScrollView>
            <View style={styles.rows}>
              {rows.length === 0 && <Empty />}
              {rows.map((row) => (
                <SummaryRow key={row.title} {...row} />
              ))}
            </View>
          </ScrollView>
        )}
      </Loaded>
    </Container>
  );
}

const styles = StyleSheet.create({
  picture: { marginTop: 0 }, // it begins under the header, on an iPhone too
  // Overlaps the lower edge of the picture.
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    marginTop: -px(32),
    marginHorizontal: px(12),
    padding: px(12),
  },
  circle: {
    width: px(40),
    height: px(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px(20),
    backgroundColor: themeColors.gray50,
  },
  icon: { width: px(22), height: px(22) },
  name: { flex: 1 },
  rows: { margin: px(12), borderRadius: px(12), overflow: 'hidden', backgroundColor: '#fff' },
});
