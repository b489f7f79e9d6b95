import { Analytics } from '#/services/analytics/Analytics';
import { share } from '#/services/host';
import { webUrl } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { queryOf } from '#/utils/address';

/** Shares a link to the day. `isUse`: the linked page shows grams too. */
export function useDayLink(date: string, isUse: boolean) {
  const { instId, instName } = userStore();
  return () => {
    Analytics.track('recipe_share_click');
    const query = queryOf({ date, instId, schoolName: instName, type: isUse });
    const url = webUrl`/recipe` + query;
    void share({ type: 0, title: '宝贝食谱', description: '守护健康，为爱分享', thumbImage: '', url });
  };
}
