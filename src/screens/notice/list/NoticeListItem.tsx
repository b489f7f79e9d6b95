import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '#/components/navigation/navigate';
import type { Navigation } from '#/components/navigation/routes';
import { Text } from '#/kit';
import type { NoticeItem } from '#/screens/notice/requests/notices';
import { isStaff, userStore } from '#/store/userStore';
import { px } from '#/theme';
import { NoticeCard } from './NoticeCard';
import { badgeOf, type NoticeListType, noticeLists, progressOf, signatureMark } from './noticeStatus';

type Props = { type: NoticeListType; item: NoticeItem };

/** A notice that was sent to the platform; a tap opens it. */
export const NoticeListItem = memo(function NoticeListItem({ type, item }: Props) {
  const navigation = useNavigation<Navigation<'NoticeStack'>>();
  const { noticeId } = item;
  const hasCounts = type === noticeLists.own || type === noticeLists.school;
  const open = () => {
    // Reviews are also listed outside this feature's stack.
    if (type === noticeLists.review)
      navigate('NoticeStack', { screen: 'NoticeDetailScreen', params: { noticeId, isApproval: true } });
    else navigation.navigate('NoticeDetailScreen', { noticeId });
  };

  return (
    <NoticeCard
      notice={item}
      sender={item.createName}
      isPinned={hasCounts && item.isTop === 1}
      badge={badgeOf(type, item)}
      onPress={open}
    >
      {hasCounts && item.status === 1 && <Counts item={item} />}
    </NoticeCard>
  );
});

/** For staff how many have read or signed the notice, and for recipients whether they have signed it. */
function Counts({ item }: { item: NoticeItem }) {
  const progress = userStore(isStaff) ? progressOf(item) : undefined;
  const mark = signatureMark(item);
  if (!progress && !mark) return null;
  return (
    <View style={styles.counts}>
      {progress && (
        <Text variant="p4" color="gray400">
          {progress.text}
          {progress.people !== undefined && (
            <>
              <Text color="accentText">{progress.people}</Text>人
            </>
          )}
        </Text>
      )}
      {mark && (
        <Text variant="p4" color="accentText">
          {mark}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  counts: { flexDirection: 'row', justifyContent: 'flex-end', gap: px(12) },
});
