import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { GroupRow } from '#/components/school/GroupRow';
import { type ClassRow, headCount } from '#/components/school/useGradeClasses';
import { Button, Card } from '#/kit';
import { DownloadQrcode } from '#/screens/contactList/invite/DownloadQrcode';
import { familyInvitation } from '#/screens/contactList/invite/invitations';
import { hasPermission, refreshNative, share } from '#/services/host';
import { userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';

/** A class with its number of children, and two buttons to invite families. */
export function ClassCard({ row }: { row: ClassRow }) {
  const navigation = useNavigation<Navigation<'ContactStack'>>();
  const { instId, instName } = userStore();
  const { classId, className, activation } = row;
  const invite = () => {
    refreshNative('invite_student');
    share(familyInvitation({ instId, instName }, row));
  };

  return (
    <Card style={styles.card}>
      <GroupRow
        name={className}
        headCount={headCount(row)}
        value={activation && `${activation.unactivateCount}人未激活`}
        valueColor={themeColors.dangerColor}
        onPress={() => navigation.navigate('ClassStudentListScreen', { classId, className })}
      />
      {hasPermission('invite_student') && (
        <View style={styles.invitations}>
          <DownloadQrcode classId={classId} className={className} />
          <Button type="secondary" size="small" title="邀请学生" onPress={invite} style={styles.invite} />
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: px(12), marginTop: px(12), overflow: 'hidden', padding: 0 },
  invitations: { flexDirection: 'row', justifyContent: 'flex-end', gap: px(12), padding: px(16), paddingTop: px(4) },
  invite: { backgroundColor: themeColors.primaryBackground },
});
