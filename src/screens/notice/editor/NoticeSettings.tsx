import { useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import type { useUploadFile } from '#/components/media/upload/useUploadFile';
import type { Navigation } from '#/components/navigation/routes';
import { actionSheet, ListRow, Picture, pickDate, Switch } from '#/kit';
import { pinned } from '#/screens/notice/noticeForm';
import type { NoticeForm } from '#/screens/notice/requests/notices';
import type { ScopeParams } from '#/screens/notice/scope/ScopeScreen';
import { px, themeColors } from '#/theme';
import { startDay } from '#/utils/dates';
import { imageThumbnail } from '#/utils/thumbnails';

type Props = {
  form: NoticeForm;
  change: (edit: Partial<NoticeForm>) => void;
  /** Uploads the cover. */
  media: ReturnType<typeof useUploadFile>;
};

/** How a notice appears and who gets it. */
export function NoticeSettings({ form, change, media }: Props) {
  const { navigate } = useNavigation<Navigation<'NoticeStack'>>();
  const isPublished = Boolean(form.noticeId);

  const chooseScope = () => {
    const callback: ScopeParams['callback'] = (scopeType, scope, placeholder) =>
      change({ scopeType, scope, placeholder });
    navigate('ScopeScreen', { callback });
  };
  const chooseEnd = async () => {
    const date = await pickDate({ title: '置顶结束时间', mode: 'datetime', value: startDay(form.topEndtime) });
    if (date) change({ topEndtime: String(dayjs(date).unix()) });
  };
  const chooseSender = () =>
    actionSheet({
      entries: Object.entries(senders).map(([type, text]) => ({
        text,
        onPress: () => change({ publishUserType: Number(type) }),
      })),
    });

  return (
    <View style={[styles.rows, { borderColor: themeColors.gray50 }]}>
      <ListRow
        title="封面图"
        right={<Picture uri={imageThumbnail(form.cover, 132, 132)} width={px(44)} height={px(44)} radius={px(6)} />}
        hasArrow
        onPress={() => void media.handleCropPicker(800, 800, ({ url }) => change({ cover: url }))}
      />
      <ListRow
        title="发布范围"
        value={isPublished ? undefined : form.placeholder}
        placeholder={form.placeholder || '请选择发布范围'}
        onPress={isPublished ? undefined : chooseScope}
      />
      <ListRow
        title="置顶展示"
        right={<Switch value={form.isTop === 1} onChange={(isTop) => change(pinned(form, isTop))} />}
      />
      {form.isTop === 1 && (
        <ListRow
          title="置顶结束时间"
          value={dayjs(startDay(form.topEndtime)).format('YYYY-MM-DD HH:mm')}
          onPress={chooseEnd}
        />
      )}
      <ListRow
        title="是否需要签字"
        right={
          <Switch
            value={form.isSign === 1}
            disabled={isPublished}
            onChange={(isSign) => change({ isSign: isSign ? 1 : 0 })}
          />
        }
      />
      <ListRow title="App发布人展示" value={senders[form.publishUserType ?? 0]} onPress={chooseSender} />
    </View>
  );
}

const senders: Record<number, string> = { 1: '发布人姓名', 2: '幼儿园名称' };

const styles = StyleSheet.create({ rows: { borderTopWidth: px(8) } });
