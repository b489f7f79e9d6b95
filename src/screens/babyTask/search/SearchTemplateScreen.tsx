import { usePaging } from '#/components/requests/usePaging';
import { TemplateList } from '#/screens/babyTask/requests/templates';
import { TemplateGrid } from '#/screens/babyTask/templates/TemplateGrid';
import { SearchPage } from './SearchPage';

/** Finds templates to start a task from. */
export const SearchTemplateScreen = () => <SearchPage>{(keyword) => <FoundTemplates keyword={keyword} />}</SearchPage>;

const FoundTemplates = ({ keyword }: { keyword: string }) => (
  <TemplateGrid request={usePaging(TemplateList, () => [{ keyword }])} />
);
