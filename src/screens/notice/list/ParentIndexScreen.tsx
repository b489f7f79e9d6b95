import { useEffect } from 'react';
import { Container } from '#/components/page/Container';
import { reportUMeng } from '#/services/host';
import { themeColors } from '#/theme';
import { NoticeList } from './NoticeList';
import { noticeLists } from './noticeStatus';

/** The school's notices, for parents. */
export function ParentIndexScreen() {
  useEffect(() => reportUMeng('notice_homepage'), []);
  return (
    <Container backgroundColor={themeColors.background}>
      <NoticeList type={noticeLists.school} />
    </Container>
  );
}
