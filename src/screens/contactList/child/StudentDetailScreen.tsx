import { commonImages } from '#/assets/images/common';
import { contactListImages } from '#/assets/images/contactList';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { ListRow, ListSection, ScrollView } from '#/kit';
import { PersonBanner } from '#/screens/contactList/PersonBanner';
import { getStudentDetail } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { themeColors } from '#/theme';
import { filterGender } from '#/utils/codeTables';
import { dayOf } from '#/utils/dates';

/** A child's record, read-only. */
export function StudentDetailScreen({ route }: ScreenProps<'ContactStack', { studentId: Id }>) {
  const { studentId = '' } = route.params ?? {};
  const student = useRequest(getStudentDetail, [studentId]);
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={student}>
        {({ name, gender, birthday, entryDate, classInfo, cardList }) => (
          <ScrollView>
            <PersonBanner
              background={contactListImages.studentBgIcon}
              picture={commonImages.teacherHeaderIcon}
              name={name}
            />
            <ListSection>
              <ListRow title="学生姓名" value={name} />
              <ListRow title="性别" value={filterGender(gender ?? 0)} />
              <ListRow title="出生日期" value={dayOf(birthday)} />
              <ListRow title="入园日期" value={dayOf(entryDate)} />
              <ListRow title="所在班级" value={classInfo?.className} />
              <ListRow title="考勤卡号" value={cardList?.join(',') || '未绑定考勤卡'} />
            </ListSection>
          </ScrollView>
        )}
      </Loaded>
    </Container>
  );
}
