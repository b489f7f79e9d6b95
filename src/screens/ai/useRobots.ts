import { useRequest } from '#/components/requests/useRequest';
import { getAIList } from './requests';

/** The first hundred assistants. All tabs and the search share one request. */
export const useRobots = () => useRequest(getAIList, [{ perPage: 100, page: 1 }]);
