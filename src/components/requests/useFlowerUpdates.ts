import { useAppEvent } from '#/components/navigation/useAppEvent';
import { useInFront } from '#/components/navigation/useInFront';
import { useOnNewDay } from '#/services/useToday';
import { useAnswerCache } from './useAnswerCache';

/**
 * Loads the data of a page with flowers again when a task is reported, which may happen after the user has come back from it,
 * and when a new day begins. Only for the page in front: the others load again when the user comes back to them.
 */
export function useFlowerUpdates() {
  const answers = useAnswerCache();
  const isInFront = useInFront();
  const reload = () => {
    if (isInFront) void answers.reloadAll();
  };
  useAppEvent('task_reported', reload);
  useOnNewDay(reload);
}
