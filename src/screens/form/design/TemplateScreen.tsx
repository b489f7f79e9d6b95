import { ScrollView } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { useReturn } from '#/components/navigation/useReturn';
import { Container } from '#/components/page/Container';
import { CreateRow } from '#/components/page/CreateRow';
import { IconSection } from '#/components/page/IconSection';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Empty } from '#/kit';
import { groupByCategory } from '#/screens/form/groupByCategory';
import { getFormTemplate } from '#/screens/form/requests';
import { px, themeColors } from '#/theme';

/** Where a new form begins: blank, or from a template. */
export function TemplateScreen({ navigation }: ScreenProps<'FormStack'>) {
  const templates = useRequest(getFormTemplate, []);
  useReturn(templates.reload);
  return (
    <Container backgroundColor={themeColors.primaryBackground}>
      <CreateRow title="创建空白台账" onPress={() => navigation.navigate('FormDesignScreen')} />
      <Loaded request={templates}>
        {(list) =>
          list.length === 0 ? (
            <Empty emptyText="暂无模板数据" />
          ) : (
            <ScrollView contentContainerStyle={{ paddingBottom: px(16) }}>
              {groupByCategory(list).map((category) => (
                <IconSection
                  key={category.id}
                  title={category.name}
                  items={category.items}
                  onPress={({ id }) => navigation.navigate('FormDesignScreen', { templateId: id })}
                />
              ))}
            </ScrollView>
          )
        }
      </Loaded>
    </Container>
  );
}
