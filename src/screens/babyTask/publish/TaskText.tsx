import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RichTextEditor } from '#/components/controls/richText/RichTextEditor';
import { MediaUploader } from '#/components/media/upload/MediaUploader';
import type { useMediaUploads } from '#/components/media/upload/useMediaUploads';
import type { useUploadFile } from '#/components/media/upload/useUploadFile';
import { FormItem, TextArea, TextInput } from '#/kit';
import { px } from '#/theme';
import { isRichText } from '#/utils/text';
import type { TaskForm, TaskProblems } from './taskForm';

type Props = {
  task: TaskForm;
  problems: TaskProblems;
  change: (edit: Partial<TaskForm> | ((task: TaskForm) => Partial<TaskForm>)) => void;
  uploads: ReturnType<typeof useMediaUploads>;
  /** Uploads the files that are inserted into a rich text. */
  editorUploads: ReturnType<typeof useUploadFile>;
};

/** The fields for a task's text: plain text with pictures below it, or a rich text if the task already has one. */
export function TaskText({ task, problems, change, uploads, editorUploads }: Props) {
  const { title, content, resource } = task;
  const [isRich] = useState(() => isRichText(content));
  return (
    <>
      <FormItem title="任务标题" problem={problems.title} isStacked>
        <TextInput
          value={title}
          onChangeText={(text) => change({ title: text })}
          placeholder="请输入标题"
          maxLength={50}
          boxed
        />
      </FormItem>
      {isRich ? (
        <View style={styles.editor}>
          <RichTextEditor
            media={editorUploads}
            value={content.replaceAll('\n', '<br>')}
            onChange={(html) => change({ content: html })}
          />
        </View>
      ) : (
        <>
          <FormItem title="任务详情" problem={problems.content} isStacked>
            <TextArea
              value={content}
              onChangeText={(text) => change({ content: text })}
              placeholder="请输入任务详情"
              rows={6}
              maxLength={500}
              counter
              boxed
            />
          </FormItem>
          <View style={styles.media}>
            <MediaUploader
              uploads={uploads}
              resource={resource}
              onChange={(edit) => change((before) => ({ resource: edit(before.resource) }))}
            />
          </View>
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({ editor: { height: px(360) }, media: { paddingBottom: px(16) } });
