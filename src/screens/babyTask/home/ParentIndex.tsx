/*
 * Pages through a parent's tasks of one stage, seven at a time, and draws each as a row. The stage
 * travels twice: to the platform as `listType`, and to the row, which picks its texts and mark by
 * it.
 */
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { ParentList } from '#/screens/babyTask/requests/tasks';
import { useOnNewDay } from '#/services/useToday';
import { ParentTaskRow, type TaskStage } from './ParentTaskRow';
import { TaskLine } from './TaskRow';

/** The tasks in one stage: in progress, done by the child, or ended. */
export function ParentIndex({ type }: { type: TaskStage }) {
  const list = usePaging(ParentList, (page) => [{ ...page, listType: type }], { pageSize: 7 });
  useOnNewDay(list.reload);
  return (
    <PagedList
      request={list}
      emptyDataText="暂无数据"
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <ParentTaskRow task={item} stage={type} />}
      ItemSeparatorComponent={TaskLine}
    />
  );
}
