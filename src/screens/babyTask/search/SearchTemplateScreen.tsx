import { StyleSheet } from 'react-native';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { TemplateList, type TemplateRow } from '#/screens/babyTask/requests/templates';
import { TemplateCell } from '#/screens/babyTask/templates/TemplateCell';
import { unitWidth } from '#/theme';
import { SearchPage } from './SearchPage';

/** Finds templates to start a task from. */
export const SearchTemplateScreen = () => <SearchPage>{(keyword) => <FoundTemplates keyword={keyword} />}</SearchPage>;

function FoundTemplates({ keyword }: { keyword: string }) {
  const found = usePaging(TemplateList, () => [{ keyword }], { when: keyword !== '' });
  return (
    <PagedList
      request={found}
      numColumns={3}
      keyExtractor={({ templateId }) => String(templateId)}
      renderItem={renderTemplate}
      columnWrapperStyle={styles.line}
      keyboardShouldPersistTaps="handled"
    />
  );
}

const renderTemplate = ({ item }: { item: TemplateRow }) => <TemplateCell template={item} size={200} />;

const styles = StyleSheet.create({
  line: { gap: 45 * unitWidth, marginTop: 30 * unitWidth, marginHorizontal: 30 * unitWidth },
});
