import { commonImages } from '#/assets/images/common';
import { pickOption } from '#/components/controls/picker/pickOption';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { ListRow, ListSection, pickDate, ScrollView, toast } from '#/kit';
import { GenderRow } from '#/screens/contactList/fields/GenderRow';
import { editTeacherInfo } from '#/screens/contactList/requests/staff';
import { launchToChangePhone } from '#/services/host';
import { reportTask } from '#/services/reportTask';
import { getTeacherInfo, type StaffDetail } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { dayOf, startDay } from '#/utils/dates';
import { educationArray, type OptionItem, professionalTitleArray } from '#/utils/optionTables';
import { platformTime } from '#/utils/platformTime';
import { NameRow } from './NameRow';
import { PictureRow } from './PictureRow';
import { useProfile } from './useProfile';

/** Where staff edit their own profile. */
export function EditTeacherDetailInfo({ route, navigation }: ScreenProps<'ContactStack', { id: Id }>) {
  const { id = '' } = route.params ?? {};
  const { record, change, changePicture } = useProfile(getTeacherInfo, [{ id }], {
    save: (member) => editTeacherInfo(infoOf(member)),
  });
  useTitle(`${record.data?.name ?? ''}信息`);

  const replacePicture = async () => {
    if (await changePicture()) void reportTask('personal_data');
  };
  const changeEntryDate = async () => {
    const date = await pickDate({ title: '选择入职日期', value: startDay(record.data?.entryDate) });
    if (date && (await change({ entryDate: Math.floor(date.getTime() / 1000) }))) toast.middle('修改成功');
  };
  /** Opens a picker for a field whose value is a code. */
  const choose = async (field: CodeField, title: string, options: readonly OptionItem[]) => {
    const code = await pickOption(title, options, record.data?.[field]);
    if (code) void change({ [field]: code });
  };

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={record}>
        {(member) => (
          <ScrollView contentContainerStyle={{ paddingBottom: px(32) }}>
            <ListSection>
              <PictureRow
                title="头像"
                uri={member.avatar}
                fallback={commonImages.teacherHeaderIcon}
                onPress={replacePicture}
              />
              <NameRow name={member.name} onChange={(name) => change({ name })} />
              <ListRow title="手机号码" value={member.mobile} onPress={launchToChangePhone} />
              <GenderRow gender={member.gender} onChange={(gender) => change({ gender })} />
              <ListRow title="称谓" value={member.title} />
              <ListRow
                title="部门"
                value={member.deptList?.map(({ name }) => name).join(',')}
                onPress={() =>
                  navigation.navigate('TeacherDepartmentScreen', {
                    deptList: member.deptList,
                    teacherName: member.name,
                  })
                }
              />
              <ListRow title="角色" value={member.role?.name} />
              <ListRow title="入职日期" value={dayOf(member.entryDate)} onPress={changeEntryDate} />
              <ListRow
                title="开始教学年份"
                value={String(member.teachingStartYear || '-')}
                onPress={() => choose('teachingStartYear', '选择年份', yearsSince(1900))}
              />
              <ListRow
                title="学历"
                value={titleOf(educationArray, member.education)}
                onPress={() => choose('education', '选择学历', educationArray)}
              />
              <ListRow
                title="职称"
                value={titleOf(professionalTitleArray, member.professionalTitle)}
                onPress={() => choose('professionalTitle', '选择职称', professionalTitleArray)}
              />
              <ListRow
                title="任教班级"
                value={member.teachList?.map(({ className }) => className).join(',')}
                onPress={() =>
                  navigation.navigate('TeacherClassScreen', { teachList: member.teachList, teacherName: member.name })
                }
              />
            </ListSection>
          </ScrollView>
        )}
      </Loaded>
    </Container>
  );
}

type CodeField = 'teachingStartYear' | 'education' | 'professionalTitle';

const titleOf = (options: readonly OptionItem[], code: number) =>
  options.find(({ value }) => value === code)?.title ?? '-';

/** The years from this one back to `first`. */
function yearsSince(first: number): OptionItem[] {
  const now = new Date(platformTime()).getFullYear();
  return Array.from({ length: now - first + 1 }, (_, yearsAgo) => ({
    title: String(now - yearsAgo),
    value: now - yearsAgo,
  }));
}

const infoOf = (member: StaffDetail) => ({
  id: member.id,
  name: member.name,
  gender: member.gender,
  entryDate: member.entryDate,
  avatar: member.avatar,
  teachingStartYear: member.teachingStartYear,
  education: member.education,
  professionalTitle: member.professionalTitle,
});
