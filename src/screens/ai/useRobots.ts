import { useRequest } from '#/components/requests/useRequest';
import { getAIList } from './requests';

/** The first hundred assistants: all pages and the search share one answer. */
export const useRobots = () => useRequest(getAIList, [{ perPage: 100, page: 1 }]);
