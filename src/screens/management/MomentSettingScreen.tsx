import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRecordFields } from '#/components/requests/useRecordFields';
import { ListRow, ListSection, ScrollView, Switch } from '#/kit';
import { themeColors } from '#/theme';
import { getMomentSetting, updateMomentSetting } from './requests';

export function MomentSettingScreen() {
  const { record, change } = useRecordFields(getMomentSetting, [], { save: updateMomentSetting, success: '更新成功' });
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={record}>
        {({ auditStaffMoment, auditParentMoment }) => (
          <ScrollView>
            <ListSection>
              <ListRow
                title="开启老师动态和评论审核"
                right={<Switch value={auditStaffMoment} onChange={(isOn) => change({ auditStaffMoment: isOn })} />}
              />
              <ListRow
                title="开启家长动态和评论审核"
                right={<Switch value={auditParentMoment} onChange={(isOn) => change({ auditParentMoment: isOn })} />}
              />
            </ListSection>
          </ScrollView>
        )}
      </Loaded>
    </Container>
  );
}
