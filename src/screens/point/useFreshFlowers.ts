import { useAppEvent } from '#/components/navigation/useAppEvent';
import { useInFront } from '#/components/navigation/useInFront';
import { useAnswers } from '#/components/requests/useAnswers';
import { useNewDay } from '#/services/useToday';

/**
 * Loads the data of a page with flowers again when a task is reported, which may happen after the user has come back from it,
 * and when a new day begins. Only for the page in front: the others load again when the user comes back to them.
 */
export function useFreshFlowers() {
  const answers = useAnswers();
  const isInFront = useInFront();
  const askAgain = () => {
    if (isInFront) void answers.readAgain();
  };
  useAppEvent('task_reported', askAgain);
  useNewDay(askAgain);
}
