import { useEffect } from 'react';
import { Container } from '#/components/page/Container';
import { useTheme } from '#/kit';
import { reportUMeng } from '#/services/host';
import { NoticeList } from './NoticeList';
import { noticeLists } from './noticeStatus';

/** The school's notices, for parents. */
export function ParentIndexScreen() {
  const { colors } = useTheme();
  useEffect(() => reportUMeng('notice_homepage'), []);
  return (
    <Container backgroundColor={colors.background}>
      <NoticeList type={noticeLists.school} />
    </Container>
  );
}
