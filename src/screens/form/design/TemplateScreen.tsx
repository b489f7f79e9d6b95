import { StartList } from '#/components/designedForms/StartList';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { CreateRow } from '#/components/page/CreateRow';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { groupByCategory } from '#/screens/form/groupByCategory';
import { getFormTemplate } from '#/screens/form/requests';
import { themeColors } from '#/theme';

/** Where a new form begins: blank, or from a template. */
export function TemplateScreen({ navigation }: ScreenProps<'FormStack'>) {
  const templates = useRequest(getFormTemplate, []);
  return (
    <Container backgroundColor={themeColors.primaryBackground}>
      <CreateRow title="创建空白台账" onPress={() => navigation.navigate('FormDesignScreen')} />
      <Loaded request={templates}>
        {(list) => (
          <StartList
            kinds={groupByCategory(list)}
            empty="暂无模板数据"
            onPress={({ id }) => navigation.navigate('FormDesignScreen', { templateId: id })}
          />
        )}
      </Loaded>
    </Container>
  );
}
