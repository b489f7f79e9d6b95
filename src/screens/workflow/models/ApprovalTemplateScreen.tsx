import { StartList } from '#/components/designedForms/StartList';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { CreateRow } from '#/components/page/CreateRow';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { getApprovalTemplate } from '#/screens/workflow/requests/models';
import { reportUMeng } from '#/services/host';
import type { Id } from '#/services/serviceAddresses';
import { themeColors } from '#/theme';

/** Where a new approval begins: blank, or from a template. */
export function ApprovalTemplateScreen({ navigation }: ScreenProps<'WorkflowStack'>) {
  const categories = useRequest(getApprovalTemplate, []);

  const start = (event: string, template: { templateId?: Id } = {}) => {
    navigation.navigate('ApprovalDesignScreen', template);
    reportUMeng(event);
  };
  return (
    <Container backgroundColor={themeColors.primaryBackground}>
      <CreateRow title="创建自定义审批" onPress={() => start('examination_manage_build_newBuild')} />
      <Loaded request={categories}>
        {(list) => (
          <StartList
            kinds={list.map(({ categoryName, templateList }) => ({
              name: categoryName,
              items: (templateList ?? []).map(({ templateId, templateName, iconUrl }) => ({
                id: templateId,
                name: templateName,
                iconUrl,
              })),
            }))}
            empty="暂无模板数据"
            onPress={({ id }) => start('examination_manage_build_template', { templateId: id })}
          />
        )}
      </Loaded>
    </Container>
  );
}
