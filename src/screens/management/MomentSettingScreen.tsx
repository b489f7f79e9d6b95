import { ScrollView } from 'react-native';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { ListRow, ListSection, Switch } from '#/kit';
import { themeColors } from '#/theme';
import { getMomentSetting, updateMomentSetting } from './requests';
import { useSettings } from './useSettings';

export function MomentSettingScreen() {
  const { request, save } = useSettings(getMomentSetting, [], updateMomentSetting, '更新成功');
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={request}>
        {({ auditStaffMoment, auditParentMoment }) => (
          <ScrollView>
            <ListSection>
              <ListRow
                title="开启老师动态和评论审核"
                right={<Switch value={auditStaffMoment} onChange={(isOn) => save({ auditStaffMoment: isOn })} />}
              />
              <ListRow
                title="开启家长动态和评论审核"
                right={<Switch value={auditParentMoment} onChange={(isOn) => save({ auditParentMoment: isOn })} />}
              />
            </ListSection>
          </ScrollView>
        )}
      </Loaded>
    </Container>
  );
}
