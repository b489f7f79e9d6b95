import { StyleSheet, View } from 'react-native';
import type { Edits } from '#/components/editing/edits';
import { ImagePreview } from '#/components/media/ImagePreview';
import { Facts } from '#/components/page/Facts';
import { Card, Picture, Pressable, Text } from '#/kit';
import type { ListeningDetail } from '#/screens/listening/requests';
import { isBeingMade, statusInfoOf } from '#/screens/listening/statusInfo';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { dayOf } from '#/utils/dates';
import { keysOf } from '#/utils/keysOf';
import { imageThumbnail } from '#/utils/thumbnails';
import { Report } from './Report';
import { Title } from './Title';

type Props = { listeningId: Id; record: ListeningDetail; edits: Edits; isOwn: boolean };

/** The part above the transcript: the children, their pictures, and the report. */
export function About({ listeningId, record, edits, isOwn }: Props) {
  const { listening, materials, summaryContents = '', todos } = record;
  const { studentInfo, deptName, startTime, staffInfo, status } = listening;
  const { text, note, readTitle } = statusInfoOf(status);
  const hasReport = status === 5 || Boolean(summaryContents && !isBeingMade(listening));
  return (
    <View style={styles.parts}>
      <Card style={styles.card}>
        <Facts
          facts={[
            ['学生：', studentInfo?.roleName ?? ''],
            ['班级：', deptName ?? ''],
            ['日期：', dayOf(startTime) ?? ''],
            ['教师：', staffInfo?.roleName ?? ''],
          ]}
        />
        <Pictures urls={(materials ?? []).map(({ url }) => url)} />
      </Card>
      {hasReport ? (
        <Report listeningId={listeningId} summaryContents={summaryContents} edits={edits} isOwn={isOwn} />
      ) : (
        <Card style={styles.card}>
          <Title text="倾听内容：" />
          <Text variant="p1" color="gray300">
            {note ?? readTitle ?? text}
          </Text>
        </Card>
      )}
      {todos && (
        <Card style={styles.card}>
          <Title text="儿童支持：" />
          <Text variant="p1" color="gray400">
            {todos}
          </Text>
        </Card>
      )}
      <Title text="倾听记录：" />
    </View>
  );
}

function Pictures({ urls }: { urls: string[] }) {
  const images = urls.map((url) => ({ url }));
  const keys = keysOf(urls);
  return urls.map((url, index) => (
    <Pressable
      key={keys[index]}
      aria-label={`查看图片${index + 1}`}
      onPress={() => ImagePreview.show({ images, currentIndex: index })}
    >
      <Picture uri={imageThumbnail(url, 1050, 600)} height={200} radius={px(8)} />
    </Pressable>
  ));
}

const styles = StyleSheet.create({
  parts: { gap: px(12) },
  card: { gap: px(12), padding: px(12) },
});
