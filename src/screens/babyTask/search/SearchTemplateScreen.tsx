import { useRequest } from '#/components/requests/useRequest';
import { TemplateList } from '#/screens/babyTask/requests/templates';
import { TemplateGrid } from '#/screens/babyTask/templates/TemplateGrid';
import { SearchPage } from './SearchPage';

/** Finds templates to start a task from. */
export const SearchTemplateScreen = () => <SearchPage>{(keyword) => <FoundTemplates keyword={keyword} />}</SearchPage>;

const FoundTemplates = ({ keyword }: { keyword: string }) => (
  <TemplateGrid request={useRequest(TemplateList, [{ keyword }])} />
);
