/*
 * Pages through the whole ranking and draws each template with the row that the home page uses for
 * its top three.
 */
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { type TemplateRow, TemplateTop } from '#/screens/babyTask/requests/templates';
import { RankedTemplate } from './RankedTemplate';

/** All templates, the most used first. */
export function TemplateRankScreen() {
  // Passes the page on as it is, without a filter or a page size of its own.
  const list = usePaging(TemplateTop, (page) => [page]);
  return (
    <Container>
      <PagedList
        request={list}
        keyExtractor={({ templateId }) => String(templateId)}
        renderItem={renderTemplate}
        emptyDataText="暂无数据"
      />
    </Container>
  );
}

/**
 * The index becomes the place shown: 0 is place 1.
 */
const renderTemplate = ({ item, index }: { item: TemplateRow; index: number }) => (
  <RankedTemplate template={item} index={index} titleLength={8} />
);
