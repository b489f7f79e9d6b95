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
import { changedContent, type Wish, wishIn } from './pageMessages';

type Props = {
  /** For sending further messages to the hosted page. */
  page: RefObject<HostedPageHandle | null>;
  /** The address of the hosted page. */
  link: string;
  /** Sent to the page once it has loaded. */
  data: object;
  /** When the record was last loaded, in ms. After a reload the page gets what others have changed. */
  readAt: number;
  /** Returns why an element can't be changed, or undefined if it can. */
  objection?: (editId: string) => string | undefined;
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
  const { page, link, data, readAt, objection, onChange, onContent, onSubmit, isBusy, action, children } = props;
  const navigation = useNavigation<Navigation<'GrowthArchivesStack'>>();
  const sheet = useRef<SheetHandle>(null);
  const [isThere, setIsThere] = useState(false);
  const hasData = useRef(false);
  const [writing, setWriting] = useState<Wish & { kind: 'text' }>();
  const [hasComments, setHasComments] = useState(false);
  const { handleCropPicker, handleVideoPicker, isUploading } = useUploadFile({ module: 'growthArchives' });
  useUnsavedChanges(isUploading, '文件正在上传');
  const post: HostedPageHandle['post'] = (message) => page.current?.post(message);

  const told = useRef({ data, readAt });
  useEffect(() => {
    if (readAt !== told.current.readAt && isThere && !isSame(data, told.current.data)) post(data);
    told.current = { data, readAt };
  });

  // The user may tap another element while a file is uploading: each file goes to the element of its own `wish`.
  const fulfil = (wish: Wish) => {
    const { id, editId } = wish;
    if (wish.kind === 'film') return handleVideoPicker(({ url, cover }) => post({ id, ...film(url, cover) }));
    if (wish.kind === 'picture')
      return handleCropPicker(Math.round(wish.width / 2), Math.round(wish.height / 2), ({ url }) => {
        onChange?.(editId, url);
        post({ id, source: url });
      });
    setWriting(wish);
    sheet.current?.show();
  };

  const hear = (message: Record<string, unknown>) => {
    setIsThere(true);
    // If a page that reports its own content sends `loaded` again, that content is newer than `data`.
    if (message.loaded === true && !(onContent && hasData.current)) {
      post(data);
      hasData.current = true;
    }
    if (message.multiline === true) setHasComments(true);
    const wish = wishIn(message);
    const content = changedContent(message);
    const problem = wish && objection?.(wish.editId);
    if (problem) toast.middle(problem);
    else if (wish) void fulfil(wish);
    else if (content) onContent?.(content);
  };

  const startAnew = () => {
    hasData.current = false;
  };

  const write = (text: string) => {
    if (!writing) return;
    setWriting({ ...writing, text });
    onChange?.(writing.editId, text);
    post({ id: writing.id, text });
  };
  const chooseComment = (written?: string) =>
    navigation.navigate('EvaluateTextScreen', {
      type: 1,
      written,
      update: (text) => {
        if (!text.trim()) return toast.middle('内容不能为空');
        sheet.current?.close();
        write(text);
      },
    });

  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        {children}
        <View style={styles.page}>
          <HostedPage ref={page} link={link} isFilled isWhole onMessage={hear} onRetry={startAnew} />
        </View>
      </ScrollView>
      <BottomBar>
        {/* Disabled during an upload: the file is for an element that the action may remove. */}
        {action && <Button type="secondary" size="large" disabled={isUploading} {...action} />}
        <Button size="large" title="确定" disabled={!isThere} loading={isUploading || isBusy} onPress={onSubmit} />
      </BottomBar>
      <TextSheet sheet={sheet} text={writing?.text ?? ''} maxLength={writing?.maxLength} isLong onConfirm={write}>
        {(typed) =>
          (hasComments || writing?.editId === PRINCIPALS_WORDS) && (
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
