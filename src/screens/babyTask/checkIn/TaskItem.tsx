import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Media } from '#/components/media/Media';
import type { Navigation } from '#/components/navigation/routes';
import { Avatar, Icon, Pressable, Text } from '#/kit';
import type { ClockinRecord } from '#/screens/babyTask/requests/checkIns';
import { hairlineWidth, px, themeColors, unitWidth } from '#/theme';
import { relativeOf } from './commentPeople';
import { LikeButton } from './LikeButton';

type Props = ClockinRecord & {
  /** The task's `type`. 1: check-ins can be liked and commented on. */
  type?: number;
  /** Whether this is the check-in's own page, where its writer can edit it. */
  isDetail?: boolean;
  /** Called when the comment button is pressed. Without it, the button opens the check-in's own page. */
  onComment?: () => void;
};

/** A check-in with its files, in a feed or at the head of its own page. */
export const TaskItem = memo(function TaskItem({ type, isDetail = false, onComment, ...checkIn }: Props) {
  const { clockinId } = checkIn;
  const { navigate } = useNavigation<Navigation<'BabyTaskStack'>>();
  const open = () => navigate('SubmitDetailScreen', { clockinId, type });

  const card = (
    <>
      <View style={styles.head}>
        <Avatar uri={checkIn.avatar} size={70 * unitWidth} />
        <Text fontSize={14} fontWeight="bold" numberOfLines={1} style={styles.name}>
          {relativeOf(checkIn)}
        </Text>
        {isDetail && checkIn.isMyClockin === 1 ? (
          <Pressable aria-label="修改打卡" hitSlop={12} onPress={() => navigate('ParentSubmitScreen', { clockinId })}>
            <Icon name="pencil-simple" size={px(20)} color={themeColors.gray400} />
          </Pressable>
        ) : (
          <Text variant="p3" color="gray300">
            第{checkIn.clockinTimes}/{checkIn.needClockinNum}次
          </Text>
        )}
      </View>
      <Text variant="p0" style={styles.content}>
        {checkIn.content}
      </Text>
      <Media resource={checkIn.clockinResource} />
      <View style={styles.foot}>
        <Text variant="p2" color="gray300" style={styles.time}>
          {checkIn.createTime}
        </Text>
        {type === 1 && (
          <>
            <Pressable aria-label="评论" hitSlop={10} onPress={onComment ?? open} style={styles.action}>
              <Icon name="chat-circle" size={px(20)} color={themeColors.gray300} />
              <Text variant="p2" color="gray300">
                {checkIn.commentNum}
              </Text>
            </Pressable>
            <LikeButton clockinId={clockinId} isLike={checkIn.isLike} likeNum={checkIn.likeNum} />
          </>
        )}
      </View>
    </>
  );
  if (isDetail) return <View style={styles.card}>{card}</View>;
  return (
    // Not `accessible` as a whole, so that a screen reader can reach the buttons inside.
    <Pressable accessible={false} activeOpacity={1} onPress={open} style={styles.card}>
      {card}
    </Pressable>
  );
});

const side = 30 * unitWidth;

const styles = StyleSheet.create({
  card: { paddingVertical: side, borderBottomWidth: hairlineWidth, borderColor: themeColors.gray100 },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(10), marginHorizontal: side },
  name: { flex: 1 },
  content: { marginTop: px(10), marginHorizontal: side },
  foot: { flexDirection: 'row', alignItems: 'center', gap: px(20), marginTop: side, marginHorizontal: side },
  time: { flex: 1 },
  action: { flexDirection: 'row', alignItems: 'center', gap: px(4) },
});
