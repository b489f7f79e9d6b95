import { DesignList } from '#/components/designedForms/DesignList';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTabPress } from '#/components/navigation/useTabPress';
import { Container } from '#/components/page/Container';
import { CreateRow } from '#/components/page/CreateRow';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { getForm } from '#/screens/form/requests';
import { Analytics } from '#/services/analytics/Analytics';
import { themeColors } from '#/theme';

/** All forms of the school. */
export function FormManageScreen({ navigation }: ScreenProps<'FormStack'>) {
  const forms = useRequest(getForm, [{}]);
  useTabPress(() => Analytics.track('ledger_manage'));

  const create = () => {
    Analytics.track('ledger_manage_create');
    navigation.navigate('TemplateScreen');
  };
  return (
    <Container inTab backgroundColor={themeColors.primaryBackground}>
      <CreateRow title="新建台账" onPress={create} />
      <Loaded request={forms}>
        {(list) => (
          <DesignList
            title="以下为本园已经创建的台账"
            empty="学校还未创建任何台账"
            designs={list.map((form) => ({
              ...form,
              id: form.instanceId,
              name: form.instanceName,
              state: form.status === 0 ? '已停用' : undefined,
            }))}
            onPress={({ instanceId, instanceName, iconUrl, status }) =>
              navigation.navigate('FormDetailScreen', { instanceId, instanceName, iconUrl, status })
            }
          />
        )}
      </Loaded>
    </Container>
  );
}
