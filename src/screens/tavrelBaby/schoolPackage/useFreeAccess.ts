import { useRequest } from '#/components/requests/useRequest';
import { getSchoolConfig, SchoolConfigCode } from '#/services/requests/school';

/** Whether the school has free access, paid from its wallet. False if the setting fails to load, undefined until then. */
export function useFreeAccess() {
  const { data, hasFailed } = useRequest(getSchoolConfig, [{ code: SchoolConfigCode.freeAccess }]);
  return data ? data.value === '1' : hasFailed ? false : undefined;
}
