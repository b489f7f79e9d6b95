import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { ListRow, ListSection, ScrollView } from '#/kit';
import { themeColors } from '#/theme';
import { settingList } from './requests';
import { settingGroups } from './settingGroups';

export function IndexScreen({ navigation }: ScreenProps<'ManagementStack'>) {
  const settings = useRequest(settingList, []);

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={settings}>
        {(stored) => (
          <ScrollView>
            <ListSection title="业务设置">
              {settingGroups(stored).map((group) => (
                <ListRow
                  key={group.title}
                  title={group.title}
                  onPress={() => navigation.navigate('SettingScreen', group)}
                />
              ))}
              <ListRow title="聊天功能设置" onPress={() => navigation.navigate('ImSettingScreen')} />
              <ListRow title="班级动态设置" onPress={() => navigation.navigate('MomentSettingScreen')} />
            </ListSection>
          </ScrollView>
        )}
      </Loaded>
    </Container>
  );
}
