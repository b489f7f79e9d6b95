/*
 * Lays out a request for templates as a scrolling grid, with one `TemplateCell` for each template
 * and `templateId` as its key. Loading belongs to the caller, who passes the request in.
 */
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { type ListRequest, PagedList } from '#/components/requests/PagedList';
import type { TemplateRow } from '#/screens/babyTask/requests/templates';
import { unitWidth } from '#/theme';
import { TemplateCell } from './TemplateCell';

type Props = {
  request: ListRequest<readonly TemplateRow[]>;
  /** Scrolls with the templates. */
  head?: ReactElement;
  emptyDataText?: string;
};

/** Templates in three columns. */
export const TemplateGrid = ({ request, head, emptyDataText }: Props) => (
  <PagedList
    request={request}
    numColumns={3}
    initialNumToRender={9}
    keyExtractor={({ templateId }) => String(templateId)}
    renderItem={renderTemplate}
    emptyDataText={emptyDataText}
    _ListHeaderComponent={head}
    columnWrapperStyle={styles.line}
    keyboardShouldPersistTaps="handled"
  />
);

/**
 * Defined outside the component, so the list gets the same function on each render.
 */
const renderTemplate = ({ item }: { item: TemplateRow }) => <TemplateCell template={item} />;

/**
 * Three cells of 200, two gaps of 45 and two margins of 30 add up to 750 units.
 */
const styles = StyleSheet.create({
  line: { gap: 45 * unitWidth, marginTop: 30 * unitWidth, marginHorizontal: 30 * unitWidth },
});
