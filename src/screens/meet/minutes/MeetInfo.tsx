/*
 * Shows the facts of a meeting above a grid of its participants. Both are in one `FlatList`, with
 * the facts as its header, so they scroll together and the rows of people can be rendered as
 * needed.
 */
import { StyleSheet, View } from 'react-native';
import { Facts } from '#/components/page/Facts';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Avatar, FlatList, Text } from '#/kit';
import { getMeetRecodeDetail, type Participant } from '#/screens/meet/requests/meetings';
import { hairlineWidth, px, themeColors } from '#/theme';
import { parseTime } from '#/utils/dates';
import type { MinutesTab } from './minutesTab';

/** What the meeting was about, and who took part. */
export function MeetInfo({ meetingId }: MinutesTab) {
  // `MinutesTab` carries just the id, so the tab requests the details itself.
  const meeting = useRequest(getMeetRecodeDetail, [{ meetingId }]);
  // Without participants the list is empty, but the header with the facts still appears. An empty
  // location or description becomes undefined, as does a null from `parseTime`, so `Facts` gets
  // one kind of missing value.
  return (
    <Loaded request={meeting}>
      {({ subject, startTime, location, description, organizer, participants }) => (
        // A `FlatList`: a large school can have hundreds of participants.
        <FlatList
          data={participants ?? []}
          numColumns={4}
          keyExtractor={({ userId }) => String(userId)}
          renderItem={({ item }) => <Person person={item} />}
          ListHeaderComponent={
            <View style={styles.about}>
              <Text role="heading" variant="h2">
                {subject}
              </Text>
              <Facts
                facts={[
                  ['时间：', parseTime(startTime, '{y}-{m}-{d} {h}:{i}') ?? undefined],
                  ['地点：', location || undefined],
                  ['说明：', description || undefined],
                  ['发起：', organizer?.name],
                ]}
              />
              <Text role="heading" variant="h3" style={styles.title}>
                参会人员
              </Text>
            </View>
          }
          style={styles.card}
          contentContainerStyle={styles.content}
        />
      )}
    </Loaded>
  );
}

/**
 * One cell of the grid. The name is cut after one line, which keeps the cells of a row equally
 * high.
 */
const Person = ({ person: { name, avatar } }: { person: Participant }) => (
  <View style={styles.person}>
    <Avatar uri={avatar} />
    <Text variant="p3" numberOfLines={1}>
      {name}
    </Text>
  </View>
);

/**
 * The width of `person` belongs to `numColumns={4}`, and the two must change together. With five
 * people, the second row has one cell, which stays a quarter wide instead of stretching.
 * `flexGrow: 0` lets the white card end after its content when there are few people.
 */
const styles = StyleSheet.create({
  card: {
    flexGrow: 0,
    marginHorizontal: px(12),
    marginBottom: px(12),
    borderRadius: px(12),
    backgroundColor: '#fff',
  },
  content: { padding: px(16), rowGap: px(16) },
  about: { gap: px(12) },
  title: { paddingTop: px(12), borderTopWidth: hairlineWidth, borderColor: themeColors.gray100 },
  person: { width: '25%', alignItems: 'center', gap: px(4), paddingHorizontal: px(4) },
});
