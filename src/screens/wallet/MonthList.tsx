import type { ReactElement } from 'react';
import { ChoiceChip } from '#/components/controls/ChoiceChip';
import { pickPastMonth } from '#/components/controls/picker/pickDay';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import type { Question } from '#/services/question';
import { useMonth } from '#/services/useToday';
import { px, themeColors } from '#/theme';
import type { MonthPage } from './requests/records';

type Props<Params, Row> = {
  question: Question<[MonthPage & Params], readonly Row[]>;
  /** The params besides the month and the page. */
  params: Params;
  keyExtractor: (row: Row) => string;
  renderItem: (props: { item: Row }) => ReactElement;
};

const PAGE_SIZE = 20;

/** The wallet's records of one month, with a button to choose another month. */
export function MonthList<Params extends object, Row>({ question, params, ...rows }: Props<Params, Row>) {
  const [month, setMonth] = useMonth();
  const request = usePaging(question, ({ page, pageSize }) => [{ page, perPage: pageSize, month, ...params }], {
    pageSize: PAGE_SIZE,
  });
  const chooseMonth = async () => {
    const chosen = await pickPastMonth(month);
    if (chosen) setMonth(chosen);
  };
  return (
    <Container backgroundColor={themeColors.gray50}>
      <ChoiceChip
        text={month}
        onPress={chooseMonth}
        style={{ alignSelf: 'flex-start', margin: px(12), backgroundColor: '#fff' }}
      />
      <PagedList request={request} {...rows} emptyDataText="暂时没有相关数据" initialNumToRender={PAGE_SIZE} />
    </Container>
  );
}
