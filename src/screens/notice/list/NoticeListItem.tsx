import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../../components/featureStack';
import { Icon, Picture, Pressable, Tag, Text, useTheme } from '../../../kit';
import { settings } from '../../../settings';
import type { NoticeDraft } from '../../../store/useNoticeStore';
import { px } from '../../../theme';
import { parseTime } from '../../../utils/dates';
import type { NoticeItem } from '../requests';
import { CardCounts } from './CardCounts';
import { badgeOf, noticeLists } from './cardMarks';

type Props =
  | { type: 1 | 2 | 3 | 5; item: NoticeItem }
  | { type: 4; item: NoticeDraft; onDelete: (draftId: string) => void };

/** The card of a notice in each of the `noticeLists`. */
export function NoticeListItem(props: Props) {
  const { type, item } = props;
  const { colors } = useTheme();
  const open = useOpening(props);
  const isPublished = type === noticeLists.own || type === noticeLists.school;
  const badge = type === noticeLists.drafts ? undefined : badgeOf(type, item);

  return (
    <View style={styles.place}>
      <Pressable onPress={open} style={styles.card}>
        <View style={styles.content}>
          <Picture uri={item.cover || noCover} width={px(74)} height={px(74)} radius={px(8)} />
          <View style={styles.texts}>
            <View style={styles.title}>
              {isPublished && item.isTop === 1 && <Tag text="置顶" />}
              <Text variant="p1" numberOfLines={2} style={{ flex: 1 }}>
                {item.title}
              </Text>
            </View>
            <View style={styles.origin}>
              <Text variant="p4" color="gray300">
                {parseTime(item.createTime, '{y}-{m}-{d} {h}:{i}')}
              </Text>
              {type !== noticeLists.drafts && (
                <Text variant="p4" color="gray300" numberOfLines={2} style={styles.sender}>
                  {item.createName}
                </Text>
              )}
            </View>
          </View>
        </View>
        {isPublished && item.status === 1 && <CardCounts item={item} />}
        {badge && <Tag {...badge} corner="left" />}
      </Pressable>
      {type === noticeLists.drafts && (
        <Pressable
          aria-label="删除草稿"
          hitSlop={20}
          onPress={() => props.onDelete(item.draftId)}
          style={styles.deletion}
        >
          <Icon name="x-circle-fill" size={px(20)} color={colors.dangerColor} />
        </Pressable>
      )}
    </View>
  );
}
