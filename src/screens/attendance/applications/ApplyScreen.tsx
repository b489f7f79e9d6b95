import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { attendanceImages } from '#/assets/images/attendance';
import { push } from '#/components/navigation/navigate';
import { Container } from '#/components/page/Container';
import { useRequest } from '#/components/requests/useRequest';
import { ListRow, ListSection, Text } from '#/kit';
import { getCountBackLogNum } from '#/screens/attendance/requests/applications';
import { px, themeColors } from '#/theme';

/** Where users apply for a leave or a fill-card, and open the list of applications. */
export function ApplyScreen() {
  const pendingCount = useRequest(getCountBackLogNum, []);

  return (
    <Container inTab backgroundColor={themeColors.gray50}>
      <ListSection>
        <ListRow
          left={<Entry icon={attendanceImages.supplementarycard} />}
          title="补卡"
          onPress={() => push('AttendanceStack', { screen: 'FillCardCreateScreen' })}
        />
        <ListRow
          left={<Entry icon={attendanceImages.askForLeave} />}
          title="请假"
          onPress={() => push('AttendanceStack', { screen: 'LeaveCreateScreen' })}
        />
      </ListSection>
      <ListSection>
        <ListRow
          left={<Entry icon={attendanceImages.applyrecoder} />}
          title={
            <Text variant="p1">
              申请记录
              {pendingCount.data ? (
                <>
                  (待办:<Text style={styles.count}>{pendingCount.data}</Text>)
                </>
              ) : null}
            </Text>
          }
          onPress={() => push('AttendanceStack', { screen: 'ApplyRecordScreen' })}
        />
      </ListSection>
    </Container>
  );
}

const Entry = ({ icon }: { icon: ImageSourcePropType }) => <Image source={icon} style={styles.icon} />;

const styles = StyleSheet.create({
  icon: { width: px(24), height: px(24) },
  count: { color: '#F56657' },
});
