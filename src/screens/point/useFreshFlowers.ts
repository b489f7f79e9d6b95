import { useAppEvent } from '#/components/navigation/useAppEvent';
import { useInFront } from '#/components/navigation/useInFront';
import { useAnswers } from '#/components/requests/useAnswers';
import { useNewDay } from '#/services/useToday';

/**
 * For a page that shows flowers: a task may be reported after the user has come back from it, and each day has its own
 * tasks. What is on show is then asked again. A page below asks when the user comes back to it.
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
