import { useEffect } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Button } from '#/kit';
import { CategoryTabs } from '#/screens/notice/CategoryTabs';
import { noticeTemplateCategory } from '#/screens/notice/requests/library';
import { reportUMeng } from '#/services/host';
import { TemplateList } from './TemplateList';

/** Where a new notice begins: from a template, blank, or as a link. */
export function TemplateIndexScreen({ navigation }: ScreenProps<'NoticeStack'>) {
  const categories = useRequest(noticeTemplateCategory, []);
  useEffect(() => reportUMeng('notice_template_homepage'), []);

  const start = (type: 1 | 2, event: string) => () => {
    navigation.navigate('NoticeCreateScreen', { type });
    reportUMeng(event);
  };
  return (
    <Container>
      <Loaded request={categories}>
        {(list) => (
          <>
            <CategoryTabs categories={list}>{(cateId) => <TemplateList id={cateId} />}</CategoryTabs>
            {list.length > 0 && (
              <BottomBar>
                <Button
                  title="新建空白通知"
                  type="secondary"
                  size="large"
                  onPress={start(1, 'notice_template_blank')}
                />
                <Button title="发布链接通知" type="secondary" size="large" onPress={start(2, 'notice_template_link')} />
              </BottomBar>
            )}
          </>
        )}
      </Loaded>
    </Container>
  );
}
