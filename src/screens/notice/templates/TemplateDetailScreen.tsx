import { useEffect } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Button, Empty } from '#/kit';
import { NoticePage } from '#/screens/notice/NoticePage';
import { type NoticeTemplate, noticeTemplateDetail } from '#/screens/notice/requests/library';
import { reportUMeng } from '#/services/host';
import type { Id } from '#/services/serviceAddresses';

/** Shows a template as a notice, and starts one from it. */
export function TemplateDetailScreen({ route, navigation }: ScreenProps<'NoticeStack', { templateId: Id }>) {
  const { templateId = '' } = route.params ?? {};
  const template = useRequest(noticeTemplateDetail, [templateId], { when: templateId !== '' });
  useEffect(() => reportUMeng('notice_template_details'), []);

  const start = (templateData: NoticeTemplate) => () => {
    navigation.navigate('NoticeCreateScreen', { templateData, type: 1 });
    reportUMeng('notice_template_details_use');
  };
  if (templateId === '') return <Empty />;
  return (
    <Container>
      <Loaded request={template}>
        {({ title, content }) => <NoticePage message={{ title, htmlContent: content }} />}
      </Loaded>
      <BottomBar>
        <Button
          title="使用该模板"
          size="large"
          disabled={!template.data}
          onPress={template.data && start(template.data)}
        />
      </BottomBar>
    </Container>
  );
}
