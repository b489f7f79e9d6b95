import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { PublishedRow } from '#/screens/babyTask/home/PublishedRow';
import { TaskLine } from '#/screens/babyTask/home/TaskRow';
import { TeacherPublishList } from '#/screens/babyTask/requests/tasks';
import { SearchPage } from './SearchPage';

/** Finds published tasks. */
export const SearchTaskScreen = () => <SearchPage>{(keyword) => <FoundTasks keyword={keyword} />}</SearchPage>;

function FoundTasks({ keyword }: { keyword: string }) {
  const found = usePaging(TeacherPublishList, () => [{ keyword }]);
  return (
    <PagedList
      request={found}
      keyExtractor={({ taskId }) => String(taskId)}
      renderItem={({ item }) => <PublishedRow task={item} />}
      ItemSeparatorComponent={TaskLine}
      keyboardShouldPersistTaps="handled"
    />
  );
}
