import { useRequest } from '#/components/requests/useRequest';
import { templateDetailApi } from '#/screens/babyTask/requests/templates';
import { getContentDetail } from '#/screens/discover/requests';
import { quiet } from '#/services/question';
import type { Id } from '#/services/serviceAddresses';
import { extractTextFromHTML } from '#/utils/extractTextFromHTML';

const findTemplate = quiet(templateDetailApi);

/** Loads an article and its baby task once; they don't reload. If the task can't be loaded, the article shows without it. */
export function useArticle(contentId: Id) {
  const article = useRequest(getContentDetail, [{ contentId }], { hold: 'page' });
  const templateId = article.data?.familyTaskTemplateId || undefined;
  const hasTask = templateId !== undefined;
  const template = useRequest(findTemplate, [{ templateId: templateId ?? '' }], { when: hasTask, hold: 'page' });
  const isWaiting = hasTask && !template.data && !template.hasFailed;
  return {
    article: isWaiting ? { ...article, data: undefined } : article,
    task:
      template.data && templateId
        ? { id: templateId, content: extractTextFromHTML(template.data.content, Number.POSITIVE_INFINITY) }
        : undefined,
  };
}
