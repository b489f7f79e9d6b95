import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { Facts } from '#/components/page/Facts';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { Card, ScrollView, Text } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { hairlineWidth, px, themeColors } from '#/theme';
import { isTeacher } from '#/utils/build';
import { apiDelEntrustItem, apiGetEntrustDetail, type EntrustNoteDetail } from './requests';
import { writerOf } from './writer';

/** One note. The child's family can delete it. */
export function EntrustDetail({ route }: ScreenProps<'EntrustStack', { id: Id }>) {
  const { id = '' } = route.params ?? {};
  const note = useRequest(apiGetEntrustDetail, [{ entrustId: id }]);
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={note}>
        {(detail) => (
          <ScrollView>
            {!isTeacher && <Removal id={id} />}
            <NoteDetail note={detail} />
          </ScrollView>
        )}
      </Loaded>
    </Container>
  );
}

/** The delete button in the header. */
function Removal({ id }: { id: Id }) {
  const removal = useAction(() => apiDelEntrustItem({ entrustId: id }), {
    confirms: { content: '确定删除该嘱托吗?' },
    success: '删除成功',
    closes: true,
  });
  useHeaderButton('删除', removal.run);
  return null;
}

function NoteDetail({ note }: { note: EntrustNoteDetail }) {
  return (
    <Card style={styles.card}>
      <Facts
        facts={[
          ['提交人：', writerOf(note)],
          ['孩子班级：', note.studentDept || undefined],
          ['联系电话：', note.parentMobile],
          ['时间：', note.createTime],
        ]}
      />
      <View style={styles.divider} />
      {isTeacher && <Text variant="h2">尊敬的老师:</Text>}
      <Text variant="p1">{note.content}</Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { margin: px(16), gap: px(10) },
  divider: { height: hairlineWidth, marginVertical: px(6), backgroundColor: themeColors.gray100 },
});
