import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MediaResource } from '#/components/media/mediaResource';
import { MediaTiles } from '#/components/media/upload/MediaTiles';
import { useMediaUploads } from '#/components/media/upload/useMediaUploads';
import type { Navigation } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useAction } from '#/components/requests/useAction';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { Button, FormItem, KeyboardScrollView, ListSection, pickDate, Text, TextArea, TextInput } from '#/kit';
import {
  addRecordApi,
  deleteRecordApi,
  recordDetailApi,
  updateRecordApi,
} from '#/screens/growthArchives/requests/records';
import type { SelectedArchive } from '#/screens/growthArchives/useSelectedArchive';
import type { Id } from '#/services/serviceAddresses';
import { useOpeningTime } from '#/services/useToday';
import { useGrowthArchivesStore } from '#/store/useGrowthArchivesStore';
import { isStaff, userStore } from '#/store/userStore';
import { px } from '#/theme';
import { jsCoreDateCreator, parseTime } from '#/utils/dates';
import { bodyOf, fieldsOf, problemsOf, type RecordFields, TITLE_LENGTH, timeOf } from './recordForm';
import { ThemeRow } from './ThemeRow';

type Props = {
  /** The archive that the record belongs to. */
  archive: SelectedArchive;
  /** The initial values of the fields. */
  initialFields: RecordFields;
  /** The record to edit; undefined for a new one. */
  recordId?: Id;
  /** The class moment that the record is made from. */
  momentId?: Id;
  /** The moment has pictures to choose from. */
  hasMomentPictures?: boolean;
  /** The platform has chosen the theme: the user can't change it. */
  hasFixedTheme?: boolean;
  onAdded?: () => void;
};

/** The form for one record of a child's archive. */
export function RecordEditor({
  archive,
  recordId,
  momentId,
  hasMomentPictures = false,
  hasFixedTheme = false,
  onAdded,
  ...props
}: Props) {
  const { navigate } = useNavigation<Navigation<'GrowthArchivesStack'>>();
  const { currentArchivesId: archivesId } = archive;
  const isOfStaff = userStore(isStaff);
  const uploads = useMediaUploads('growthArchives');
  const [initialFields] = useState(props.initialFields);
  const now = useOpeningTime();

  const { form, change, submit, isBusy, problems } = useRecordForm({
    empty: recordId || momentId ? initialFields : { ...initialFields, time: timeOf(now) },
    record: recordId ? { question: recordDetailApi, args: [{ archivesId, recordId }], read: fieldsOf } : undefined,
    check: (fields) => problemsOf(fields, isOfStaff),
    save: (fields) => {
      const body = bodyOf(fields, archivesId, momentId);
      return recordId ? updateRecordApi({ ...body, recordId }) : addRecordApi(body);
    },
    unsaved: recordId ? '修改尚未保存' : '记录尚未保存',
    isUploading: uploads.isUploading,
    success: recordId ? '修改成功' : '添加完成',
    closes: true,
    next: () => onAdded?.(),
  });
  useHeaderButton('完成', submit, { disabled: isBusy || uploads.isUploading });

  const removal = useAction((id: Id) => deleteRecordApi({ archivesId, recordId: id }), {
    confirms: { title: '提示', content: '删除后内容不可见且不可恢复 请确认是否删除？' },
    success: '删除完成',
    closes: true,
  });

  const chooseTime = async () => {
    const value = form.time ? jsCoreDateCreator(form.time) : undefined;
    const date = await pickDate({ title: '记录时间', mode: 'datetime', value });
    if (date) change({ time: timeOf(date) });
  };
  const choosePictures = (selected: MediaResource[]) => {
    // The next page reads from the store whose pictures to list first. Another album may have replaced the archive there.
    useGrowthArchivesStore.setState(archive);
    navigate('ActivityImageChooseScreen', {
      activityId: momentId,
      selected,
      update: (chosen) => change(({ media }) => ({ media: [...media, ...chosen] })),
    });
  };
  const openPictures = useEffectEvent(() => {
    if (!recordId && hasMomentPictures) choosePictures([]); // `[]`: the moment's films don't reduce the number of pictures
  });
  useEffect(() => openPictures(), []);

  return (
    <KeyboardScrollView contentContainerStyle={styles.page}>
      <ListSection>
        <FormItem title="标题" problem={problems.title} isStacked>
          <TextInput
            value={form.title}
            onChangeText={(title) => change({ title })}
            placeholder="请输入标题"
            maxLength={TITLE_LENGTH}
            boxed
          />
        </FormItem>
        <FormItem title="详情" problem={problems.content} isStacked>
          <TextArea
            value={form.content}
            onChangeText={(content) => change({ content })}
            placeholder="请输入内容"
            maxLength={1000}
            rows={5}
            counter
            boxed
          />
        </FormItem>
        <View style={styles.media}>
          <MediaTiles
            uploads={uploads}
            media={form.media}
            onChange={(edit) => change(({ media }) => ({ media: edit(media) }))}
          />
        </View>
      </ListSection>
      <ListSection>
        <FormItem
          title="记录时间"
          value={<Text variant="p3">{parseTime(form.time, RECORD_TIME)}</Text>}
          onPress={chooseTime}
        />
        {isOfStaff && !hasFixedTheme && (
          <ThemeRow
            archive={archive}
            themeId={form.themeId}
            problem={problems.themeId}
            onChange={(themeId) => change({ themeId })}
          />
        )}
      </ListSection>
      <View style={styles.actions}>
        {recordId && (
          <Button
            size="large"
            type="secondary"
            title="删除"
            loading={removal.isBusy}
            onPress={() => removal.run(recordId)}
          />
        )}
        {hasMomentPictures && (
          <Button
            size="large"
            type="secondary"
            title="选择动态图片"
            disabled={uploads.isUploading} // the limit has to count files that are still uploading
            onPress={() => choosePictures([...form.media])}
          />
        )}
      </View>
    </KeyboardScrollView>
  );
}

/** The spaces within the date and within the time don't break: if the line is too short, the time is below the date. */
const RECORD_TIME = ['{y} 年 {m} 月 {d} 日', '{h} 时 {i} 分'].map((part) => part.replaceAll(' ', '\u00a0')).join(' ');

const styles = StyleSheet.create({
  page: { paddingBottom: px(24) },
  media: { paddingHorizontal: px(16), paddingTop: px(4), paddingBottom: px(16) },
  actions: { gap: px(12), marginTop: px(24), marginHorizontal: px(12) },
});
