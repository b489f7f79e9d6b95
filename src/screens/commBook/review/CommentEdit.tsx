import { useNavigation } from '@react-navigation/native';
import { useEffectEvent, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { commBookImages } from '#/assets/images/commBook';
import { PictureGrid } from '#/components/media/upload/PictureGrid';
import { useUploadFile } from '#/components/media/upload/useUploadFile';
import type { Navigation } from '#/components/navigation/routes';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { BottomBar } from '#/components/page/BottomBar';
import { Title } from '#/components/page/Title';
import { Loaded } from '#/components/requests/Loaded';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { useRequest } from '#/components/requests/useRequest';
import { Button, KeyboardScrollView, Pressable, Text, TextArea } from '#/kit';
import { AT_HOME, authorsWords } from '#/screens/commBook/kinds';
import {
  batchSend,
  createComment,
  getCheckList,
  getCommentDetail,
  updateComment,
} from '#/screens/commBook/requests/reviews';
import { Analytics } from '#/services/analytics/Analytics';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { CheckList } from './CheckList';
import { blankReview, bodyOf, formOf, type ReviewForm, rated } from './reviewForm';
import { useReadReport } from './useReadReport';

type Props = {
  periodId: Id;
  /** Teachers can write the same about several children. */
  studentIds: Id[];
  /** Staff write about the kindergarten, parents about home. */
  behaveType: number;
  /** Changes a review that is kept. */
  isEdit?: boolean;
};

/** Where a review is written: stars, words and pictures. */
export function CommentEdit({ periodId, studentIds, behaveType, isEdit = false }: Props) {
  const navigation = useNavigation<Navigation<'CommBookStack'>>();
  const isOfParent = behaveType === AT_HOME;
  const [studentId = ''] = studentIds;
  const ofPeriod = useRequest(getCheckList, [{ periodId }]);
  const isToBeSent = useRef(false);

  const { record, form, change, submit, isBusy, isChanged } = useRecordForm({
    empty: blankReview,
    record: isEdit
      ? { question: getCommentDetail, args: [{ periodId, studentId, behaveType }], read: formOf }
      : undefined,
    check: ({ content }) => (content.trim() ? undefined : '请填写评语'),
    save: async (review) => {
      const isSent = isToBeSent.current;
      const body = { periodId, ...bodyOf(review, itemsOf(review)), ...(!isOfParent && { studentIds }) };
      await (isEdit ? updateComment(body) : createComment(body));
      Analytics.track(isEdit ? 'contactbook_Revise_click' : 'contactbook_save_click');
      if (!isSent) return isEdit ? '修改成功' : '保存成功';
      // It is saved by now: where the sending fails, which the user has heard, it goes on from the list of the unsent.
      return batchSend({ periodId, studentIds }).then(
        () => '发送成功',
        () => '',
      );
    },
    success: (words) => words,
    closes: true,
  });
  const itemsOf = ({ items }: Pick<ReviewForm, 'items'>) => (items.length > 0 ? items : (ofPeriod.data ?? []));

  const { handleImagePicker, isUploading } = useUploadFile({ module: 'communicationBook' });
  useUnsavedChanges(isChanged || isUploading, '点评尚未保存');
  useReadReport(periodId);

  const press = (isSent: boolean) => () => {
    isToBeSent.current = isSent;
    void submit();
  };
  const rate = useEffectEvent((code: Id, score: number) =>
    change(({ scores }) => ({ scores: { ...scores, [code]: score } })),
  );
  const [onRate] = useState(() => (code: Id, score: number) => rate(code, score));
  const addPhotos = (room: number) =>
    handleImagePicker(room, ({ url }) => change(({ photos }) => ({ photos: [...photos, url] })));
  const removePhoto = (index: number) =>
    change(({ photos }) => ({ photos: photos.filter((_, other) => other !== index) }));
  const openTemplates = () =>
    navigation.navigate('CommentTemplateScreen', {
      written: form.content,
      callback: ({ id: templateId, content }) => change({ templateId, content }),
    });

  const isWaiting = isBusy || isUploading;
  return (
    <Loaded request={record}>
      {() => (
        <>
          <KeyboardScrollView contentContainerStyle={{ paddingBottom: px(24) }}>
            <View style={styles.stars}>
              <Loaded request={form.items.length > 0 ? { ...ofPeriod, data: form.items } : ofPeriod} isSmall>
                {(items) => <CheckList list={rated(items, form.scores)} onRate={onRate} />}
              </Loaded>
            </View>
            <View style={styles.heading}>
              <Title name={authorsWords(behaveType)} />
              {!isOfParent && (
                <Pressable hitSlop={12} onPress={openTemplates} style={styles.link}>
                  <Image source={commBookImages.templateIcon} style={styles.icon} />
                  <Text variant="p2" color="accentText">
                    评语模版
                  </Text>
                </Pressable>
              )}
            </View>
            <TextArea
              boxed
              rows={6}
              maxLength={1500}
              counter
              value={form.content}
              onChangeText={(content) => change({ content })}
              placeholder="请在这里输入点评内容，让家长更了解宝贝的在园进步～"
              style={styles.words}
            />
            <PictureGrid photos={form.photos} editing={{ most: 9, isUploading, add: addPhotos, remove: removePhoto }} />
          </KeyboardScrollView>
          <BottomBar>
            <Button
              size="large"
              type={isOfParent || isEdit ? 'primary' : 'secondary'}
              title="保存"
              loading={isWaiting}
              onPress={press(false)}
            />
            {!isOfParent && !isEdit && <Button size="large" title="发送" loading={isWaiting} onPress={press(true)} />}
          </BottomBar>
        </>
      )}
    </Loaded>
  );
}

const styles = StyleSheet.create({
  stars: { minHeight: px(120) },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingRight: px(16) },
  link: { flexDirection: 'row', alignItems: 'center', gap: px(4) },
  icon: { width: px(16), height: px(16), tintColor: themeColors.accentText },
  words: { marginHorizontal: px(12) },
});
