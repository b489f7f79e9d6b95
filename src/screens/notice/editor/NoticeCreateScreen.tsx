import { StyleSheet, View } from 'react-native';
import { noticeImages } from '#/assets/images/notice';
import { RichTextEditor } from '#/components/controls/richText/RichTextEditor';
import { useUploadFile } from '#/components/media/upload/useUploadFile';
import { askToSaveDraft } from '#/components/navigation/askToSaveDraft';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { BarAction } from '#/components/page/BarAction';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Button, KeyboardScrollView, TextInput, toast } from '#/kit';
import { problemOf } from '#/screens/notice/noticeForm';
import type { NoticeForm } from '#/screens/notice/requests/notices';
import { hairlineWidth, px, themeColors } from '#/theme';
import { NoticeSettings } from './NoticeSettings';
import { useNoticeForm } from './useNoticeForm';

type Params = {
  /** 1 a rich text, 2 a link. */
  type: number;
  /** What the notice starts from: a template, a draft, a copy, or the published notice that is edited. */
  templateData: Partial<NoticeForm>;
};

/** Staff write a notice here. It is published from its preview. */
export function NoticeCreateScreen({ route, navigation }: ScreenProps<'NoticeStack', Params>) {
  const { type, templateData } = route.params ?? {};
  const media = useUploadFile({ module: 'notice' });
  const { initialForm, form, change, saveDraft, isChanged } = useNoticeForm(
    type === 2 ? 2 : 1,
    templateData,
    media.isUploading,
  );
  const isPublished = Boolean(form.noticeId);
  useTitle(isPublished ? '编辑通知' : undefined);
  useUnsavedChanges(isChanged || media.isUploading, isPublished ? '修改尚未发布' : () => askToSaveDraft(saveDraft));

  const preview = () => {
    const problem = problemOf(form);
    if (problem) toast.middle(problem);
    else navigation.navigate('NoticePreviewScreen', { formData: form, initialForm });
  };
  return (
    <Container>
      <KeyboardScrollView>
        <TextInput
          value={form.title}
          onChangeText={(title) => change({ title })}
          placeholder="请输入标题"
          maxLength={40}
          style={styles.field}
          textStyle={styles.title}
        />
        {form.type === 2 ? (
          <TextInput
            value={form.content}
            onChangeText={(link) => change({ content: link.trim() })}
            placeholder="请输入链接地址"
            keyboardType="url"
            autoCapitalize="none"
            style={styles.link}
          />
        ) : (
          <View style={styles.editor}>
            <RichTextEditor
              media={media}
              title={form.title}
              value={form.content}
              onChange={(content) => change({ content })}
            />
          </View>
        )}
        <NoticeSettings form={form} change={change} media={media} />
      </KeyboardScrollView>
      <BottomBar>
        <BarAction title="保存草稿" icon={noticeImages.draftIcon} onPress={saveDraft} />
        <Button title="预览" size="large" loading={media.isUploading} onPress={preview} />
      </BottomBar>
    </Container>
  );
}

const styles = StyleSheet.create({
  field: { marginHorizontal: px(16), borderBottomWidth: hairlineWidth, borderColor: themeColors.gray100 },
  link: { marginHorizontal: px(16) },
  title: { height: px(52), fontSize: px(17), fontWeight: 'bold' },
  editor: { height: 360 },
});
