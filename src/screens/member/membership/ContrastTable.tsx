import { Image, StyleSheet, View } from 'react-native';
import { memberImages } from '#/assets/images/member';
import { useRequest } from '#/components/requests/useRequest';
import { Picture, Text } from '#/kit';
import { getBenefits } from '#/screens/member/requests/benefits';
import { settings } from '#/settings';
import { hairlineWidth, px, readableColor, themeColors } from '#/theme';

const kinds = [
  { type: 1, name: '栖果会员', heading: '栖果会员', icon: 'vipIcon1', color: '#E1A33C', background: '#FFFBF0' },
  { type: 2, name: '宝贝在线会员', heading: '宝贝在线', icon: 'vipIcon2', color: '#A074ED', background: '#ECD6EF' },
  { type: 3, name: '联合会员', heading: '联合会员', icon: 'vipIcon3', color: '#F5B464', background: '#FDE2CB' },
] as const;

/** Whether a kind of membership has a benefit: kind 2 has only the live video, kind 1 everything else, kind 3 both. */
const getIsSelected = (title: string, type: number) => type === 3 || title.includes('看娃') === (type === 2);

/** A table that compares the three kinds of membership by their benefits. The column of `type` is highlighted. */
export function ContrastTable({ type = 3 }: { type?: 1 | 2 | 3 }) {
  const benefits = useRequest(getBenefits, [{ byLevel: 0 }]).data;
  const live = { logo: `${settings.mediaUrl}/production/app/member/10.png`, title: '监控实时看娃' };
  const rows = benefits ? [live, ...benefits] : [];
  const backgroundOf = (kind: (typeof kinds)[number]) => kind.type === type && { backgroundColor: kind.background };
  const textColorFor = (kind: (typeof kinds)[number]) => ({
    color: kind.type === type ? readableColor(kind.color) : PALE,
  });
  return (
    <View style={styles.table}>
      <Text role="heading" variant="h2" style={styles.title}>
        {kinds[type - 1]?.name}特权对比
      </Text>
      <View style={styles.row}>
        <Text variant="h3" style={styles.benefit}>
          会员权益
        </Text>
        {kinds.map((kind) => (
          <View key={kind.type} style={[styles.cell, backgroundOf(kind)]}>
            <Image source={memberImages[kind.icon]} style={styles.icon} />
            <Text variant="p2" numberOfLines={1} style={textColorFor(kind)}>
              {kind.heading}
            </Text>
          </View>
        ))}
      </View>
      {rows.map(({ logo, title }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows keep their order
        <View key={index} style={styles.row}>
          <View style={styles.benefit}>
            <Picture uri={logo} width={px(20)} height={px(20)} />
            <Text variant="p2" numberOfLines={2} style={styles.name}>
              {title}
            </Text>
          </View>
          {kinds.map((kind) => {
            const has = getIsSelected(title, kind.type);
            return (
              <View key={kind.type} style={[styles.cell, backgroundOf(kind)]}>
                <Text aria-label={has ? '有' : '无'} style={has ? textColorFor(kind) : { color: PALE }}>
                  {has ? '✓' : '✕'}
                </Text>
              </View>
            );
          })}
        </View>
      ))}
    </View>
  );
}

/** For columns that aren't highlighted: the lightest colour that is still readable. */
const PALE = themeColors.gray300;

const styles = StyleSheet.create({
  table: { borderRadius: px(8), overflow: 'hidden' },
  title: { marginBottom: px(12), textAlign: 'center' },
  row: { flexDirection: 'row', minHeight: px(44), borderBottomWidth: hairlineWidth, borderColor: themeColors.gray100 },
  benefit: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: px(6), width: px(110) },
  name: { flex: 1 },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: px(2) },
  icon: { width: px(20), height: px(20) },
});
