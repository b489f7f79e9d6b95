import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { push } from '#/components/navigation/navigate';
import type { Navigation } from '#/components/navigation/routes';
import { useAction } from '#/components/requests/useAction';
import { alert, Button, Picture, toast } from '#/kit';
import { exportPhotos } from '#/screens/member/requests/benefits';
import { Analytics } from '#/services/analytics/Analytics';
import type { VipMemberInfo } from '#/services/requests/member';
import { settings } from '#/settings';
import { px } from '#/theme';

/** Exports the child's photos. The result appears among the export records. */
export function PhotoExport({ member: { isFrsUploaded, matchImageCnt } }: { member: VipMemberInfo }) {
  const navigation = useNavigation<Navigation<'MemberStack'>>();
  const showRecords = () => navigation.navigate('ExportLogScreen');
  const exporting = useAction(
    async () => {
      const { status } = await exportPhotos();
      const isAccepted = status === 'success';
      Analytics.track(`vip_center_exportphotos_${isAccepted ? 'success' : 'fail'}`);
      if (!isAccepted) toast.middle('导出失败');
      return isAccepted;
    },
    {
      confirms: {
        title: '温馨提示',
        content: `一周只能导出一次，目前已经识别到${matchImageCnt}张照片，是否确认导出？`,
      },
      success: '导出成功,稍后可以在导出记录中查看',
      creates: true,
      next: showRecords,
    },
  );
  const startExport = () => {
    Analytics.track('vip_center_exportphotos_click');
    if (!isFrsUploaded) return askForFace();
    if (matchImageCnt >= 1) return void exporting.run();
    alert({
      title: '温馨提示',
      content: '目前没有照片可导出，请多等待一段时间，老师还没有发与宝贝相关的动态',
      actions: [{ text: '知道了' }],
    });
  };
  const openRecords = () => {
    Analytics.track('vip_center_exportphotos_record_click');
    showRecords();
  };
  return (
    <View style={styles.row}>
      <Column picture="exporticon.png">
        <Button title="一键导出" loading={exporting.isBusy} onPress={startExport} />
      </Column>
      <Column picture="exportLogIcon.jpeg">
        <Button type="secondary" title="导出记录" onPress={openRecords} />
      </Column>
    </View>
  );
}

const Column = ({ picture, children }: { picture: string; children: React.ReactNode }) => (
  <View style={styles.column}>
    <Picture uri={`${settings.mediaUrl}/production/app/member/${picture}`} height={px(90)} radius={px(8)} />
    {children}
  </View>
);

const askForFace = () =>
  alert({
    title: '提示',
    content: '您尚未录入宝贝人脸，无法识别宝贝照片导出',
    actions: [
      { text: '知道了', isQuiet: true },
      { text: '去录人脸', onPress: () => push('FaceStack', { screen: 'ParentFaceScreen' }) },
    ],
  });

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: px(12) },
  column: { flex: 1, gap: px(8) },
});
