import { useRef } from 'react';
import { growthArchivesImages as images } from '#/assets/images/growthArchives';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import type { HostedPageHandle } from '#/components/page/HostedPage';
import { Loaded } from '#/components/requests/Loaded';
import { Text } from '#/kit';
import type { PageProfile } from '#/screens/growthArchives/requests/schoolPages';
import { TemplateEditor } from '#/screens/growthArchives/template/TemplateEditor';
import { webUrl } from '#/services/serviceAddresses';
import { useCommonPageForm } from './useCommonPageForm';

/** 1 the school, 8 its principal. */
type Params = { pageType: 1 | 8 };

type Page = PageProfile & { title: string };

/** Edits the page that all albums have about the school, or about its principal. */
export function MySchool({ route }: ScreenProps<'GrowthArchivesStack', Params>) {
  const { pageType = 1 } = route.params ?? {};
  const { header, template, placeholders } = kinds[pageType];
  const { record, form, change, submit, isBusy } = useCommonPageForm(pageType, placeholders, {
    unsaved: '修改尚未保存',
    success: '修改成功',
  });
  const page = useRef<HostedPageHandle>(null);
  useTitle(header);

  return (
    <Container>
      <Loaded request={record}>
        {() => (
          <TemplateEditor
            page={page}
            link={webUrl`/album/template`}
            data={{ initData: { type: template, ...form } }}
            loadedAt={record.answeredAt}
            onChange={(element, value) => {
              const field = fields[element];
              if (field) change({ [field]: value });
            }}
            onSubmit={submit}
            isBusy={isBusy}
          >
            <Text variant="h2">点击文字或者图片修改</Text>
          </TemplateEditor>
        )}
      </Loaded>
    </Container>
  );
}

/** The title of the screen, the hosted page's template, and the placeholders until the principal has filled in the page. */
const kinds: Record<Params['pageType'], { header: string; template: string; placeholders: Page }> = {
  1: {
    header: '我的幼儿园',
    template: 'mySchool',
    placeholders: { title: '我的学校', name: '学校名字', describe: '学校简介', image: images.SchoolImg },
  },
  8: {
    header: '我的园长',
    template: 'myMaster',
    placeholders: { title: '我的园长', name: '园长名字', describe: '园长寄语', avatar: images.TeacherImg },
  },
};

/** The field that each element of the hosted page shows. */
const fields: Record<string, keyof Page> = {
  '1-1': 'title',
  '1-2': 'image',
  '1-3': 'name',
  '1-4': 'describe',
  '8-1': 'title',
  '8-2': 'avatar',
  '8-3': 'name',
  '8-4': 'describe',
};
