import { useRequest } from '#/components/requests/useRequest';
import { getSchoolConfig, SchoolConfigCode } from '#/services/requests/school';

/** Whether the school has free access, which its wallet pays for. A setting that can't be read stands for no. */
export function useFreeAccess() {
  const { data, hasFailed } = useRequest(getSchoolConfig, [{ code: SchoolConfigCode.freeAccess }]);
  return data ? data.value === '1' : hasFailed ? false : undefined;
}
