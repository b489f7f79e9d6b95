import { useEffect } from 'react';
import { Container } from '../../../components/Container';
import { useTheme } from '../../../kit';
import { reportUMeng } from '../../../services/host';
import { noticeLists } from './cardMarks';
import { NoticeList } from './NoticeList';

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
