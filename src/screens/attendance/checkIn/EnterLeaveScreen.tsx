/*
 * The user picks a day and two times, asks for the results, and gets one list of classes for
 * arrivals and one for departures. The date and times feed the request directly, but
 * `showsResults` holds it back until the button is tapped. Any change to them clears that flag, so
 * results never stand under a filter they weren't loaded for. The active tab and the expanded
 * classes live outside the results and outlast them.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Button, ListRow, pickDate, TabView } from '#/kit';
import { DateSwitcher } from '#/screens/attendance/DateSwitcher';
import { getInOutRecord } from '#/screens/attendance/requests/records';
import { TabBarCustom } from '#/screens/attendance/TabBarCustom';
import type { Id } from '#/services/serviceAddresses';
import { useDay } from '#/services/useToday';
import { px, themeColors } from '#/theme';
import { EnterLeaveClassList } from './EnterLeaveClassList';

/** How many children of each class came and left between two times of a day, and which ones. */
export function EnterLeaveScreen() {
  const [date, setDate] = useDay();
  // Times are "HH:mm" text, the format that `TimeRow` parses and returns.
  const [times, setTimes] = useState({ start_time: '07:30', end_time: '08:30' });
  // False after the date or a time has changed: the old results are hidden until the user taps "查询".
  const [showsResults, setShowsResults] = useState(false);
  // The active tab and the expanded classes are kept here, so that new results don't reset them.
  const [tab, setTab] = useState<string>(tabs[0].key);
  // Keyed by tab, so a class opened among the arrivals stays closed among the departures. A tab
  // without an entry has no open classes.
  const [openIds, setOpenIds] = useState<Record<string, readonly Id[]>>({});
  const record = useRequest(getInOutRecord, [{ date, ...times }], { when: showsResults });

  // Merges one time into the other: `{ start_time: '08:00' }` leaves `end_time` at "08:30".
  // Picking the same time again hides the results too.
  const change = (part: Partial<typeof times>) => {
    setTimes({ ...times, ...part });
    setShowsResults(false);
  };
  const changeDate = (day: string) => {
    setDate(day);
    setShowsResults(false);
  };
  const [isReloading, setIsReloading] = useState(false);
  // The first tap after a change only sets the flag, which lets the request run. With results
  // already showing, the flag wouldn't change, so a further tap has to reload explicitly.
  // `finally` ends the busy state after a failure as well.
  const loadResults = () => {
    if (!showsResults) return setShowsResults(true);
    setIsReloading(true);
    void record.reload().finally(() => setIsReloading(false));
  };
  // An automatic reload doesn't show the button as busy.
  const isBusy = isReloading || (showsResults && record.isLoading && !record.data);

  return (
    <Container backgroundColor={themeColors.gray50}>
      <View style={styles.head}>
        <DateSwitcher currDateText={date} changeCurrDate={changeDate} />
        <TimeRow title="开始时间" time={times.start_time} onChange={(time) => change({ start_time: time })} />
        <TimeRow title="结束时间" time={times.end_time} onChange={(time) => change({ end_time: time })} />
        <View style={styles.query}>
          <Button size="large" title={isBusy ? '查询中...' : '查询'} loading={isBusy} onPress={loadResults} />
        </View>
      </View>
      {showsResults && (
        <View style={styles.results}>
          <Loaded request={record}>
            {(classes) => (
              <TabView
                routes={tabs}
                tab={tab}
                onChange={setTab}
                renderTabBar={(props) => <TabBarCustom {...props} borderBottom />}
                renderScene={({ key, title }) => (
                  <EnterLeaveClassList
                    accordionData={classes[key]}
                    currDateText={date}
                    word={title}
                    openIds={openIds[key] ?? []}
                    onChangeOpen={(ids) => setOpenIds({ ...openIds, [key]: ids })}
                  />
                )}
              />
            )}
          </Loaded>
        </View>
      )}
    </Container>
  );
}

/**
 * The keys are also the names of the response's two lists, read as `classes[key]`, and `as const`
 * keeps them literal for that lookup. The titles double as the word before each class's count.
 */
const tabs = [
  { key: 'inList', title: '入园' },
  { key: 'outList', title: '离园' },
] as const;

type TimeRowProps = { title: string; time: string; onChange: (time: string) => void };

function TimeRow({ title, time, onChange }: TimeRowProps) {
  // The picker needs a full date, so a fixed day is put before the time and dropped again by the
  // format. If nothing is picked, the time and the results stay as they are.
  const choose = async () => {
    const picked = await pickDate({ title: '选择时段', mode: 'time', value: dayjs(`2000-01-01 ${time}`).toDate() });
    if (picked) onChange(dayjs(picked).format('HH:mm'));
  };
  return <ListRow title={title} value={time} onPress={choose} />;
}

const styles = StyleSheet.create({
  head: { backgroundColor: '#fff' },
  query: { padding: px(16) },
  results: { flex: 1, marginTop: px(8) },
});
