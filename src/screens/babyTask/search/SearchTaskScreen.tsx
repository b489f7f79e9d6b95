import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { PublishedRow } from '#/screens/babyTask/home/PublishedRow';
import { TaskLine } from '#/screens/babyTask/home/TaskRow';
import { TeacherPublishList } from '#/screens/babyTask/requests/tasks';
import { SearchPage } from './SearchPage';

/** Finds published tasks. */
export const SearchTaskScreen = () => <SearchPage>{(keyword) => <FoundTasks keyword={keyword} />}</SearchPage>;

function FoundTasks({ keyword }: { keyword: string }) {
  const found = useRequest(TeacherPublishList, [{ keyword }]);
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
