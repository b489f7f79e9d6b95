import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, OutlinedButton } from '#/components/controls/Button';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { HeaderClassPicker } from '#/components/school/HeaderClassPicker';
import { useGradeClasses } from '#/components/school/useGradeClasses';
import { Card, Empty, Picture, ScrollView, Text, toast } from '#/kit';
import { getClassQrcode, getSchoolQrcode } from '#/screens/contactList/requests/invitations';
import { reportUMeng, share } from '#/services/host';
import type { SelectedClass } from '#/store/useClassPickerStore';
import { userStore } from '#/store/userStore';
import { px, themeColors, unitWidth } from '#/theme';
import { familyInvitation, staffInvitation } from './invitations';
import { useInvitationDownload } from './useInvitationDownload';

/** Invites new staff into the school, or families into a class: by a code to scan, or by a link. */
export function InviteScreen({ route }: ScreenProps<'ContactStack', { type: 'teacher' | 'parents' }>) {
  const { type } = route.params ?? {};
  const isForStaff = type === 'teacher';
  const isForClass = type === 'parents';
  useTitle(isForStaff ? '邀请老师' : '邀请学生');

  const { instId, instName } = userStore();
  const school = { instId, instName };
  const [selectedClass, setSelectedClass] = useState<SelectedClass>({ classId: '', className: '' });
  const isClassMissing = isForClass && selectedClass.classId === '';
  const classes = useGradeClasses(false, { when: isForClass });
  const schoolCode = useRequest(getSchoolQrcode, [school], { when: isForStaff });
  const classCode = useRequest(getClassQrcode, [{ ...school, ...selectedClass }], {
    when: selectedClass.classId !== '',
  });

  const report = (event: string) => reportUMeng(`${isForStaff ? 'teacher' : 'student'}Management_Invite_${event}`);
  const download = useInvitationDownload(isForStaff ? undefined : selectedClass, () => report('download'));
  // A link or a code without its class would lead families nowhere.
  const requireClass = (invite: () => void) => () => (isClassMissing ? toast.middle('请选择班级') : invite());
  const sendLink = () => {
    share(isForStaff ? staffInvitation(school) : familyInvitation(school, selectedClass));
    report('share');
  };

  return (
    <Container backgroundColor={themeColors.gray50}>
      <ScrollView contentContainerStyle={styles.page}>
        <Card style={styles.card}>
          {isForClass && <HeaderClassPicker {...selectedClass} setClass={setSelectedClass} />}
          <Text variant="p2" color="gray400" textAlign="center">
            {isForStaff ? '未加入园所的老师可通过填写信息加入' : '二维码放到入学报名处，新生报名时家长可扫码登记'}
          </Text>
          {(isForStaff || isForClass) && (
            <View style={styles.code}>
              {isClassMissing ? (
                <Loaded request={classes} isSmall>
                  {() => <Empty emptyText="请选择班级" />}
                </Loaded>
              ) : (
                <Loaded request={isForStaff ? schoolCode : classCode} isSmall>
                  {({ qrCode }) => <Picture uri={qrCode} height="100%" label="邀请二维码" />}
                </Loaded>
              )}
            </View>
          )}
          <Text variant="p2" color="gray400">
            识别二维码或者扫码接入{isForClass ? '班级' : '园所'}
          </Text>
        </Card>
        <Button title="分享邀请链接" onPress={requireClass(sendLink)} />
        <OutlinedButton title="下载二维码" loading={download.isBusy} onPress={requireClass(download.run)} />
      </ScrollView>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { padding: px(16), gap: px(16) },
  card: { alignItems: 'center', gap: px(20), padding: px(24) },
  code: { width: 350 * unitWidth, height: 350 * unitWidth, justifyContent: 'center' },
});
