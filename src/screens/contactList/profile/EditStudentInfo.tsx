import { commonImages } from '#/assets/images/common';
import { pickOption } from '#/components/controls/picker/pickOption';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { refuseAsChanged } from '#/components/requests/checkUnchanged';
import { Loaded } from '#/components/requests/Loaded';
import { ListRow, ListSection, ScrollView } from '#/kit';
import { ChildDates, type DayField } from '#/screens/contactList/fields/ChildDates';
import { GenderRow } from '#/screens/contactList/fields/GenderRow';
import { freeRelations } from '#/screens/contactList/fields/relations';
import { editStudentsInfo } from '#/screens/contactList/requests/students';
import { reportTask } from '#/services/reportTask';
import { type FamilyMember, getStudentDetail, type StudentDetail } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { themeColors } from '#/theme';
import { relationsFilter } from '#/utils/codeTables';
import { dayOf } from '#/utils/dates';
import { PictureRow } from './PictureRow';
import { useProfile } from './useProfile';

/** The child, and the relative who edits. By default the selected child and the signed-in parent. */
type Params = { studentId: Id; parentId: Id };

/** Where a parent edits the child's profile. */
export function EditStudentInfo({ route }: ScreenProps<'ContactStack', Params>) {
  const user = userStore();
  const { studentId = user.studentId, parentId = user.userId } = route.params ?? {};
  const { record, change, changePicture } = useProfile(getStudentDetail, [studentId], {
    save: (student) => editStudentsInfo(infoOf(student, parentId)),
    success: '修改成功',
    next: () => reportTask('personal_data'),
  });
  useTitle(`${record.data?.name ?? ''}个人信息`);

  /** Families send a day as its start in UTC; staff send its start in local time. */
  const changeDay = (field: DayField, day: string) => change({ [field]: Date.parse(day) / 1000 });
  const chooseRelation = async (parentList: FamilyMember[]) => {
    const otherRelatives = (family: StudentDetail['parentList']) =>
      (family ?? []).filter(({ id }) => !isSameId(id, parentId));
    const current = findRelation(parentList, parentId);
    const relation = await pickOption('选择与宝贝的关系', freeRelations(otherRelatives(parentList)), current);
    if (!relation) return;
    const edit = (member: FamilyMember) => (isSameId(member.id, parentId) ? { ...member, relation } : member);
    void change((latest) => {
      const isTaken = otherRelatives(latest.parentList).some((other) => isSameId(other.relation, relation));
      if (isTaken) refuseAsChanged('该关系已被关联，不能在选择');
      return { parentList: latest.parentList?.map(edit) };
    });
  };

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={record}>
        {(student) => (
          <ScrollView>
            <ListSection>
              <PictureRow
                title="学生头像"
                uri={student.avatar}
                fallback={commonImages.babyHeaderIcon}
                onPress={changePicture}
              />
              <ListRow title="学生姓名" value={student.name} />
              <GenderRow gender={student.gender} onChange={(gender) => change({ gender })} />
              <ChildDates
                birthday={dayOf(student.birthday)}
                entryDate={dayOf(student.entryDate)}
                onChange={changeDay}
              />
              <ListRow title="所在班级" value={student.classInfo?.className} />
              {findRelation(student.parentList, parentId) !== undefined && (
                <ListRow
                  title="我与宝贝的关系"
                  value={relationsFilter(findRelation(student.parentList, parentId))}
                  onPress={() => chooseRelation(student.parentList ?? [])}
                />
              )}
            </ListSection>
          </ScrollView>
        )}
      </Loaded>
    </Container>
  );
}

const isSameId = (one: Id, other: Id) => String(one) === String(other);

const findRelation = (parentList: StudentDetail['parentList'], parentId: Id) =>
  parentList?.find(({ id }) => isSameId(id, parentId))?.relation;

const infoOf = (student: StudentDetail, parentId: Id) => ({
  id: student.id,
  name: student.name,
  avatar: student.avatar,
  birthday: student.birthday,
  entryDate: student.entryDate,
  gender: student.gender,
  polyphone: student.polyphone,
  studentNumber: student.studentNumber,
  parentId,
  relation: findRelation(student.parentList, parentId),
});
