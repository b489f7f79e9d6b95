import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { useAction } from '#/components/requests/useAction';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { useRequest } from '#/components/requests/useRequest';
import { Empty, ListRow, ListSection, ScrollView, Switch } from '#/kit';
import { themeColors } from '#/theme';
import { settingEdit, settingList } from './requests';
import { type SettingRow, settingGroups } from './settingGroups';

/** The switches of one group. */
type Params = { title: string; data: SettingRow[] };

export function SettingScreen({ route }: ScreenProps<'ManagementStack', Params>) {
  const { title, data: passedRows = [] } = route.params ?? {};
  useTitle(title);
  const settings = useRequest(settingList, []);
  const data = settingGroups(settings.data ?? []).find((group) => group.title === title)?.data ?? passedRows;

  return (
    <Container backgroundColor={themeColors.gray50}>
      {data.length > 0 ? (
        <ScrollView>
          <ListSection>
            {data.map((setting) => (
              <SettingSwitch key={setting.code} setting={setting} />
            ))}
          </ListSection>
        </ScrollView>
      ) : (
        <Empty />
      )}
    </Container>
  );
}

/** Each switch is saved on its own: a request in flight doesn't block the other switches. */
function SettingSwitch({ setting: { code, title, value, isLocked } }: { setting: SettingRow }) {
  const { updateCache } = useAnswerCache();
  const save = async (next: string) => {
    await settingEdit({ code, value: next });
    return next;
  };
  const saving = useAction(save, {
    success: '修改成功',
    updatesCache: (next) =>
      updateCache(settingList, (stored) => (stored.code === code ? { ...stored, value: next } : stored)),
  });
  const [shown = value] = saving.pendingArgs ?? [];
  return (
    <ListRow
      title={title}
      right={
        <Switch value={shown === '1'} disabled={isLocked} onChange={(isOn) => void saving.run(isOn ? '1' : '0')} />
      }
    />
  );
}
