import { useState } from 'react';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { KeyboardScrollView, ListRow, ListSection } from '#/kit';
import { asMaterials, getListeningDetail, updateMaterials } from '#/screens/listening/requests';
import type { Id } from '#/services/serviceAddresses';
import { themeColors } from '#/theme';
import { ChildPictures, type Photo } from './ChildPictures';

const empty = { children: '', photos: [] as Photo[] };

/** Edits the pictures of a stored record. They can't be saved before they have loaded. */
export function EditPictures({ listeningId }: { listeningId: Id }) {
  const [isUploading, setIsUploading] = useState(false);
  const { record, form, change, submit, isBusy } = useRecordForm({
    empty,
    record: {
      question: getListeningDetail,
      args: [{ listeningId }],
      read: ({ listening, materials }) => ({
        children: listening.studentInfos?.map(({ roleName }) => roleName).join('、'),
        photos: materials?.map(({ url }) => ({ url })),
      }),
    },
    check: () => (isUploading ? '正在上传中' : undefined),
    save: ({ photos }) => updateMaterials({ listeningId, materials: asMaterials(photos) }),
    unsaved: '图片尚未保存',
    isUploading,
    success: '修改成功',
    closes: true,
  });
  useTitle('修改记录');
  useHeaderButton('保存', submit, { type: 'primary', disabled: isBusy });

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={record} failure="获取倾听记录详情失败">
        {() => (
          <KeyboardScrollView>
            <ListSection>
              <ListRow title="儿童姓名" isRequired value={form.children} isWrapped />
              <ChildPictures
                photos={form.photos}
                onChange={(photos) => change({ photos })}
                onUploading={setIsUploading}
              />
            </ListSection>
          </KeyboardScrollView>
        )}
      </Loaded>
    </Container>
  );
}
