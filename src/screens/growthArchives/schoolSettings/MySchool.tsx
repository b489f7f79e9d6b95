import { useRef } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { Container } from '#/components/page/Container';
import type { HostedPageHandle } from '#/components/page/HostedPage';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { Text } from '#/kit';
import { refreshAlbum } from '#/screens/growthArchives/refreshAlbum';
import { updateCommonPage } from '#/screens/growthArchives/requests/schoolPages';
import { TemplateEditor } from '#/screens/growthArchives/template/TemplateEditor';
import { useOpenedFor } from '#/screens/growthArchives/useOpenedFor';
import { webUrl } from '#/services/serviceAddresses';

type Page = { title: string; name: string; describe: string; image?: string; avatar?: string };

type Params = {
  /** 1 the school with its `image`, 8 the principal with an `avatar`. */
  pageType: number;
  data: Page;
};

/** What all albums of the school tell about it, or about its principal. */
export function MySchool({ route }: ScreenProps<'GrowthArchivesStack', Params>) {
  const { pageType: type = 1, data = { title: '', name: '', describe: '' } } = route.params ?? {};
  const { semesterId } = useOpenedFor();
  const { form, change, submit, isBusy, isChanged } = useRecordForm({
    empty: data,
    save: ({ title, ...profile }) => updateCommonPage({ semesterId, type, title, profile }),
    success: '修改成功',
    next: refreshAlbum,
  });
  const page = useRef<HostedPageHandle>(null);
  useTitle(type === 8 ? '我的园长' : '我的幼儿园');
  useUnsavedChanges(isChanged, '修改尚未保存');

  return (
    <Container>
      <TemplateEditor
        page={page}
        link={webUrl`/album/template`}
        data={{ initData: { type: type === 8 ? 'myMaster' : 'mySchool', ...form } }}
        onChange={(element, value) => {
          const field = fields[element];
          if (field) change({ [field]: value });
        }}
        onSubmit={submit}
        isBusy={isBusy}
      >
        <Text variant="h2">点击文字或者图片修改</Text>
      </TemplateEditor>
    </Container>
  );
}

/** By the element of the hosted page. */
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
