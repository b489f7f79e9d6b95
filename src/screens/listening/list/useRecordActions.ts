import { useNavigation } from '@react-navigation/native';
import { recordMenu } from '#/components/media/recording/recordMenu';
import type { Navigation } from '#/components/navigation/routes';
import { useAction } from '#/components/requests/useAction';
import { prompt } from '#/kit';
import { cancelListening, deleteListening, type ListeningRecord, reGenerate } from '#/screens/listening/requests';
import { statusInfoOf } from '#/screens/listening/statusInfo';

/** Opens a menu of what teachers can do with their own record, besides recording and reading it. */
export function useRecordActions() {
  const navigation = useNavigation<Navigation<'ListeningStack'>>();
  const removal = useAction(deleteListening, {
    confirms: { title: '提示', content: '确定要删除？' },
    success: '删除成功',
  });
  const cancellation = useAction(cancelListening, {
    confirms: { title: '提示', content: '确定要取消？' },
    success: '取消成功',
  });
  const regeneration = useAction(reGenerate);

  return ({ listeningId, status }: ListeningRecord) => {
    const entries = {
      regenerate: {
        text: '重新生成记录',
        kind: 'warning',
        onPress: () =>
          prompt({
            title: '教师补充',
            content: '可补充录音中未完整体现的活动背景、幼儿行为或重点关注内容，AI 将结合补充内容重新生成报告。',
            placeholder: '请输入教师补充（选填）',
            rows: 4,
            maxLength: 1000,
            counter: true,
            // The dialog also stays open after a refusal: otherwise the typed text would be lost.
            onConfirm: async (teacherSupplement) =>
              (await regeneration.run({ listeningId, teacherSupplement })) === true,
          }),
      },
      editPictures: {
        text: '修改幼儿表征图片',
        kind: 'danger',
        onPress: () => navigation.navigate('CreateScreen', { listeningId }),
      },
      remove: { text: '删除', kind: 'danger', onPress: () => removal.run({ listeningId }) },
      cancel: { text: '取消', kind: 'warning', onPress: () => cancellation.run({ listeningId }) },
    } as const;
    recordMenu(statusInfoOf(status).actions.map((action) => entries[action]));
  };
}
