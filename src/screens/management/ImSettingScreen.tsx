import { navigate } from '#/components/navigation/navigate';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRecordFields } from '#/components/requests/useRecordFields';
import { ListRow, ListSection, ScrollView, Switch } from '#/kit';
import { userStore } from '#/store/userStore';
import { themeColors } from '#/theme';
import { ImRules } from './ImRules';
import { getImSetting, type ImSetting, updateImSetting } from './requests';

type SwitchName = 'enableIm' | 'allowSendTeacherMsg' | 'allowSendLeaderMsg' | 'enableClassTeam' | 'enableFamilyTeam';
type StaffList = 'joinClassTeamStaffIds' | 'joinFamilyTeamStaffIds';

/** What is lost when one of these is switched off. */
const warnings: { [Name in SwitchName]?: string } = {
  enableIm: '关闭后会解散所有群聊',
  enableClassTeam: '关闭后会解散所有班级群群',
  enableFamilyTeam: '关闭后会解散所有学生家庭群',
};

export function ImSettingScreen() {
  const instId = userStore((user) => user.instId);
  const { record, change } = useRecordFields(getImSetting, [instId], {
    save: async (setting) => (await updateImSetting(instId, setting)) !== '',
    success: '修改成功',
  });

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={record}>
        {(setting) => (
          <ScrollView>
            <Switches setting={setting} change={change} />
            <ImRules />
          </ScrollView>
        )}
      </Loaded>
    </Container>
  );
}

type Props = {
  setting: ImSetting;
  change: (fields: Partial<ImSetting>, warning?: string) => void;
};

function Switches({ setting, change }: Props) {
  const toggle = (name: SwitchName, isOn: boolean) => {
    const warning = isOn ? undefined : warnings[name];
    change({ [name]: isOn ? 1 : 0 }, warning && `${warning}，确定关闭吗？`);
  };
  const switchRow = (title: string, name: SwitchName) => (
    <ListRow title={title} right={<Switch value={setting[name] === 1} onChange={(isOn) => toggle(name, isOn)} />} />
  );
  const staffRow = (title: string, name: StaffList) => {
    const teacherDatas = setting[name] ?? [];
    const choose = () =>
      navigate('CommonStack', {
        screen: 'SelectTeacherScreen',
        params: { teacherDatas, callback: (staff) => change({ [name]: staff.map(({ id }) => id) }) },
      });
    return (
      <ListRow
        title={title}
        value={teacherDatas.length > 0 && `${teacherDatas.length}人`}
        placeholder="未设置"
        onPress={choose}
      />
    );
  };

  return (
    <ListSection>
      {switchRow('启用聊天功能', 'enableIm')}
      {setting.enableIm === 1 && (
        <>
          {switchRow('允许家长给本班老师发消息', 'allowSendTeacherMsg')}
          {switchRow('允许家长给园长发消息', 'allowSendLeaderMsg')}
          {switchRow('启用自动创建班级群', 'enableClassTeam')}
          {staffRow('自动加入班级群的老师', 'joinClassTeamStaffIds')}
          {switchRow('启用自动创建学生家庭群', 'enableFamilyTeam')}
          {staffRow('自动加入学生群的老师', 'joinFamilyTeamStaffIds')}
        </>
      )}
    </ListSection>
  );
}
