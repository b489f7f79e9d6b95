import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Facts } from '#/components/page/Facts';
import { Button, Picture, Pressable, Tag, Text } from '#/kit';
import { openRecorder } from '#/screens/listening/openRecorder';
import type { ListeningRecord } from '#/screens/listening/requests';
import { standingOf } from '#/screens/listening/standings';
import { launch } from '#/services/host';
import { type Id, webUrl } from '#/services/serviceAddresses';
import { isUser, userStore } from '#/store/userStore';
import { px } from '#/theme';
import { parseTime } from '#/utils/dates';
import { imageThumbnail } from '#/utils/thumbnails';

type Props = { record: ListeningRecord; onMore: (record: ListeningRecord) => void };

/** A record with what can be done with it: its own teacher records and changes it, everybody reads it. */
export function ListeningCard({ record, onMore }: Props) {
  const { status, studentInfos, deptName = '', staffInfo, material } = record;
  const isOwn = userStore(isUser(staffInfo?.roleId));
  const { text, kind, deeds } = standingOf(status);
  const id = record.listeningId || undefined; // without one nothing can be done
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Tag text={text} kind={kind} />
        {isOwn && id && deeds.length > 0 && (
          <Pressable aria-label="更多" hitSlop={12} onPress={() => onMore(record)}>
            <Image source={commonImages.moreIcon} style={styles.more} />
          </Pressable>
        )}
      </View>
      <View style={styles.body}>
        <Picture
          uri={imageThumbnail(material?.[0]?.url ?? '', 180, 180)}
          fallback={commonImages.emptyListening}
          width={60}
          height={60}
          radius={px(8)}
          style={styles.picture}
        />
        <View style={styles.facts}>
          <Facts
            lines={2}
            facts={[
              ['学生：', studentInfos?.map(({ roleName }) => roleName).join('、') ?? ''],
              ['班级：', deptName],
              ['老师：', staffInfo?.roleName ?? ''],
              ['时间：', parseTime(record.startTime, '{y}-{m}-{d}') ?? undefined],
            ]}
          />
        </View>
      </View>
      {id && <Foot id={id} status={status} isOwn={isOwn} />}
    </View>
  );
}

function Foot({ id, status, isOwn }: { id: Id; status: number; isOwn: boolean }) {
  const { recording, reading, note } = standingOf(status);
  if (note) {
    return (
      <Text variant="p2" color="gray300" textAlign="center">
        {note}
      </Text>
    );
  }
  if (reading) {
    const read = () => launch(webUrl`/listening/detail?listeningId=${id}&hideTitleBar=1`);
    return <Button type="secondary" title={reading} onPress={read} />;
  }
  return recording && isOwn && <Button title={recording} onPress={() => openRecorder(id)} />;
}

const styles = StyleSheet.create({
  card: { gap: px(12), marginBottom: px(12), padding: px(12), borderRadius: px(12), backgroundColor: '#fff' },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: px(24) },
  more: { width: px(20), height: px(20) },
  body: { flexDirection: 'row', gap: px(12) },
  picture: { backgroundColor: '#F5F5F5' },
  facts: { flex: 1 },
});
