import { StyleSheet, View } from 'react-native';
import { Picture, Text } from '#/kit';
import { settings } from '#/settings';
import { px } from '#/theme';

const reasons = [
  ['?', '孩子在幼儿园过得怎么样？', '焦虑型家长', '无法实时了解孩子的在园状态，总是担心不已'],
  ['⚠', '错过了孩子的精彩瞬间', '忙碌型家长', '因忙碌无法及时知晓孩子的园所动态,满是遗憾'],
  ['♡', '想要更好地陪伴孩子成长', '互动型家长', '希望能够及时了解孩子的学习和生活情况'],
] as const;

/** Why parents want to see their child during the day. */
export const ReasonsToWatch = () => (
  <View style={styles.list}>
    <Text role="heading" variant="h2" style={styles.heading}>
      您的担心，我们都懂
    </Text>
    {reasons.map(([mark, title, tag, text]) => (
      <View key={title} style={styles.reason}>
        <Text style={styles.mark}>{mark}</Text>
        <View style={styles.words}>
          <View style={styles.title}>
            <Text variant="h3">{title}</Text>
            <Text variant="p3" style={styles.tag}>
              {tag}
            </Text>
          </View>
          <Text variant="p2" color="gray400">
            {text}
          </Text>
        </View>
      </View>
    ))}
    <View style={styles.live}>
      <Text variant="h2">📹 24h高清摄像头</Text>
      <Text variant="p1" color="gray400">
        全场景实时观看
      </Text>
      <Picture uri={`${settings.mediaUrl}/production/app/member/babyOnLine3.png`} height={px(160)} radius={px(8)} />
    </View>
  </View>
);

const VIOLET = '#7C4FD0';

const styles = StyleSheet.create({
  list: { gap: px(12) },
  heading: { textAlign: 'center' },
  reason: { flexDirection: 'row', gap: px(12), padding: px(12), borderRadius: px(10), backgroundColor: '#F7F3FF' },
  mark: {
    width: px(32),
    height: px(32),
    borderRadius: px(16),
    overflow: 'hidden',
    lineHeight: px(32),
    fontSize: 18,
    textAlign: 'center',
    color: '#fff',
    backgroundColor: VIOLET,
  },
  words: { flex: 1, gap: px(4) },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: px(6) },
  tag: { paddingHorizontal: px(6), borderRadius: px(6), overflow: 'hidden', color: VIOLET, backgroundColor: '#E7DBFC' },
  live: { gap: px(6), padding: px(12), borderRadius: px(10), backgroundColor: '#F7F3FF' },
});
