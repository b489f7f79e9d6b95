import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { deletion, useAction } from '#/components/requests/useAction';
import { Empty, FlatList, Icon, Pressable } from '#/kit';
import { type NoticeDraft, useNoticeStore } from '#/store/useNoticeStore';
import { px, themeColors } from '#/theme';
import { cardListStyle, NoticeCard } from './NoticeCard';

/** The drafts on this device; a tap opens one in the editor. */
export function DraftList() {
  const drafts = useNoticeStore((store) => store.draftList);
  return (
    <FlatList
      data={drafts}
      keyExtractor={({ draftId }) => draftId}
      renderItem={({ item }) => <DraftItem draft={item} />}
      ListEmptyComponent={<Empty />}
      contentContainerStyle={cardListStyle}
    />
  );
}

function DraftItem({ draft }: { draft: NoticeDraft }) {
  const { navigate } = useNavigation<Navigation<'NoticeStack'>>();
  const remove = useNoticeStore((store) => store.removeDraftItem);
  const removal = useAction(async () => remove(draft.draftId), { confirms: deletion });
  const openEditor = () => navigate('NoticeCreateScreen', { templateData: draft, type: draft.type });
  return (
    <View>
      <NoticeCard notice={draft} onPress={openEditor} />
      <Pressable aria-label="删除草稿" hitSlop={20} onPress={removal.run} style={styles.deletion}>
        <Icon name="x-circle-fill" size={px(20)} color={themeColors.dangerColor} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({ deletion: { position: 'absolute', top: px(-6), right: px(-6) } });
