import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { RecordCard } from '#/components/media/recording/RecordCard';
import { Facts } from '#/components/page/Facts';
import { Button, Picture } from '#/kit';
import { openRecorder } from '#/screens/listening/openRecorder';
import type { ListeningRecord } from '#/screens/listening/requests';
import { statusInfoOf } from '#/screens/listening/statusInfo';
import { launch } from '#/services/host';
import { webUrl } from '#/services/serviceAddresses';
import { isUser, userStore } from '#/store/userStore';
import { px } from '#/theme';
import { dayOf } from '#/utils/dates';
import { imageThumbnail } from '#/utils/thumbnails';

type Props = { record: ListeningRecord; onMore: (record: ListeningRecord) => void };

/** A record with its buttons: everybody can read it, but only its own teacher can record and change it. */
export function ListeningCard({ record, onMore }: Props) {
  const { listeningId: id, status, studentInfos, deptName = '', staffInfo, startTime, material } = record;
  const statusInfo = statusInfoOf(status);
  const isOwn = userStore(isUser(staffInfo?.roleId)) && Boolean(id); // without an id nothing can be done
  const read = () => launch(webUrl`/listening/detail?listeningId=${id}&hideTitleBar=1`);
  return (
    <RecordCard
      statusInfo={statusInfo}
      onMore={isOwn && statusInfo.actions.length > 0 ? () => onMore(record) : undefined}
      onRead={id ? read : undefined}
    >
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
              ['时间：', dayOf(startTime) ?? undefined],
            ]}
          />
        </View>
      </View>
      {isOwn && statusInfo.recording && <Button title={statusInfo.recording} onPress={() => openRecorder(id)} />}
    </RecordCard>
  );
}

const styles = StyleSheet.create({
  body: { flexDirection: 'row', gap: px(12) },
  picture: { backgroundColor: '#F5F5F5' },
  facts: { flex: 1 },
});
