import { push } from '#/components/navigation/navigate';
import { Analytics } from '#/services/analytics/Analytics';
import { launch } from '#/services/host';
import type { Id } from '#/services/serviceAddresses';
import { stackLink } from '#/utils/links';

/** Opens a template, from which a teacher publishes a baby task. */
export const useOpenTask = (coinEnabled: boolean) => (id: Id) => {
  Analytics.track('resource_detailpage_layout');
  if (coinEnabled) launch(stackLink('BabyTaskStack', 'TemplateDetailScreen', { id }));
  else push('BabyTaskStack', { screen: 'TemplateDetailScreen', params: { id } });
};
