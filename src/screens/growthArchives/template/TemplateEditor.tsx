import { useNavigation } from '@react-navigation/native';
import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUploadFile } from '#/components/media/upload/useUploadFile';
import type { Navigation } from '#/components/navigation/routes';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { BottomBar } from '#/components/page/BottomBar';
import { HostedPage, type HostedPageHandle } from '#/components/page/HostedPage';
import { isSame } from '#/components/requests/mergeChanges';
import { Button, ScrollView, type SheetHandle, Text, toast } from '#/kit';
import { TextSheet } from '#/screens/growthArchives/TextSheet';
import { settings } from '#/settings';
import { px, themeColors, unitWidth } from '#/theme';
import { changedContent, type EditRequest, readEditRequest } from './pageMessages';

type Props = {
  /** For sending further messages to the hosted page. */
  page: RefObject<HostedPageHandle | null>;
  /** The address of the hosted page. */
  link: string;
  /** Sent to the page once it has loaded. */
  data: object;
  /** When the record was last loaded, in ms. After a reload the page gets what others have changed. */
  loadedAt: number;
  /** Returns why an element can't be changed, or undefined if it can. */
  checkElement?: (editId: string) => string | undefined;
  /** Called with the new text of an element, or with the URL of its new picture. */
  onChange?: (editId: string, value: string) => void;
  /** Called with the whole content of the page, if the page reports it itself. */
  onContent?: (content: object) => void;
  onSubmit: () => void;
  isBusy: boolean;
  /** A second button, for an action on the whole page. */
  action?: { title: string; onPress: () => void };
  /** Rendered above the page. */
  children: ReactNode;
};

/** Edits a page of the albums as they show it: the user taps a text, a picture or a film on it to change it. */
export function TemplateEditor(props: Props) {
  const { page, link, data, loadedAt, checkElement, onChange, onContent, onSubmit, isBusy, action, children } = props;
  const navigation = useNavigation<Navigation<'GrowthArchivesStack'>>();
  const sheet = useRef<SheetHandle>(null);
  const [isLoaded, setIsLoaded] = useState(false);
  const hasData = useRef(false);
  const [editedText, setEditedText] = useState<EditRequest & { kind: 'text' }>();
  const [hasComments, setHasComments] = useState(false);
  const { handleCropPicker, handleVideoPicker, isUploading } = useUploadFile({ module: 'growthArchives' });
  useUnsavedChanges(isUploading, '文件正在上传');
  const post: HostedPageHandle['post'] = (message) => page.current?.post(message);

  const sent = useRef({ data, loadedAt });
  useEffect(() => {
    if (loadedAt !== sent.current.loadedAt && isLoaded && !isSame(data, sent.current.data)) post(data);
    sent.current = { data, loadedAt };
  });

  // The user may tap another element while a file is uploading: each file goes to the element of its own `request`.
  const startEdit = (request: EditRequest) => {
    const { id, editId } = request;
    if (request.kind === 'film') return handleVideoPicker(({ url, cover }) => post({ id, ...film(url, cover) }));
    if (request.kind === 'picture')
      return handleCropPicker(Math.round(request.width / 2), Math.round(request.height / 2), ({ url }) => {
        onChange?.(editId, url);
        post({ id, source: url });
      });
    setEditedText(request);
    sheet.current?.show();
  };

  const onMessage = (message: Record<string, unknown>) => {
    setIsLoaded(true);
    // If a page that reports its own content sends `loaded` again, that content is newer than `data`.
    if (message.loaded === true && !(onContent && hasData.current)) {
      post(data);
      hasData.current = true;
    }
    if (message.multiline === true) setHasComments(true);
    const request = readEditRequest(message);
    const content = changedContent(message);
    const problem = request && checkElement?.(request.editId);
    if (problem) toast.middle(problem);
    else if (request) void startEdit(request);
    else if (content) onContent?.(content);
  };

  const onRetry = () => {
    hasData.current = false;
  };

  const changeText = (text: string) => {
    if (!editedText) return;
    setEditedText({ ...editedText, text });
    onChange?.(editedText.editId, text);
    post({ id: editedText.id, text });
  };
  const chooseComment = (typed?: string) =>
    navigation.navigate('EvaluateTextScreen', {
      type: 1,
      currentText: typed,
      update: (text) => {
        if (!text.trim()) return toast.middle('内容不能为空');
        sheet.current?.close();
        changeText(text);
      },
    });

  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        {children}
        <View style={styles.page}>
          <HostedPage ref={page} link={link} isFilled hasFullHeight onMessage={onMessage} onRetry={onRetry} />
        </View>
      </ScrollView>
      <BottomBar>
        {/* Disabled during an upload: the file is for an element that the action may remove. */}
        {action && <Button type="secondary" size="large" disabled={isUploading} {...action} />}
        <Button size="large" title="确定" disabled={!isLoaded} loading={isUploading || isBusy} onPress={onSubmit} />
      </BottomBar>
      <TextSheet
        sheet={sheet}
        text={editedText?.text ?? ''}
        maxLength={editedText?.maxLength}
        isLong
        onConfirm={changeText}
      >
        {(typed) =>
          (hasComments || editedText?.editId === PRINCIPALS_WORDS) && (
            <Text variant="p2" color="accentText" onPress={() => chooseComment(typed)} style={styles.comments}>
              从评语库选择
            </Text>
          )
        }
      </TextSheet>
    </>
  );
}

const PRINCIPALS_WORDS = '8-4';

const film = (url: string, cover?: string) => ({
  mediaType: 'video',
  url,
  source: cover,
  qrCode: `${settings.qrCodeUrl}/api/qrcode?url=${encodeURIComponent(url)}`,
});

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: px(12), paddingVertical: px(12) },
  page: {
    width: 670 * unitWidth,
    height: 948 * unitWidth,
    borderRadius: px(8),
    overflow: 'hidden',
    backgroundColor: themeColors.gray50,
  },
  comments: { alignSelf: 'flex-end' },
});
