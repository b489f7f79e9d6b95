import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { memberImages } from '#/assets/images/member';
import { HeadLeft } from '#/components/navigation/HeadLeft';
import { Avatar, BackgroundPicture, Pressable, Text } from '#/kit';
import { userStore } from '#/store/userStore';
import { fontScale, px, readableColor } from '#/theme';
import { type KnownMember, statusLine, tabs } from './tabs';

type Props = { active: string; onTabPress: (key: string) => void; benefitNumber?: number; vipMember?: KnownMember };

/** The top of the purchase page: the user, whether their services are active, and the tabs. */
export function TabBar({ active, onTabPress, benefitNumber, vipMember }: Props) {
  const { top } = useSafeAreaInsets();
  const { userAvatar, userName } = userStore();
  const shown = tabs.find(({ key }) => key === active) ?? tabs[0];
  if (!shown) return null;
  const textColor = { color: shown.isDark ? shown.color : readableColor(shown.color) };
  return (
    <View style={{ paddingTop: top }}>
      <BackgroundPicture source={memberImages[shown.background]} />
      <Image source={memberImages[shown.decoration]} style={styles.decoration} />
      <HeadLeft type={shown.isDark ? 'light' : undefined} />
      <View style={styles.user}>
        <Avatar uri={userAvatar} size={px(48)} />
        <View style={styles.words}>
          <View style={styles.name}>
            <Text variant="h2" numberOfLines={1} style={[styles.nameText, textColor]}>
              {userName}
            </Text>
            {Boolean(vipMember && shown.endDate?.(vipMember)) && (
              <Image source={memberImages.vip} aria-label="VIP" style={styles.badge} />
            )}
          </View>
          <Text variant="p2" style={[styles.status, textColor]}>
            {statusLine(shown, vipMember, benefitNumber)}
          </Text>
        </View>
      </View>
      <View role="tablist" style={styles.tabs}>
        {tabs.map((tab) => {
          const isActive = tab === shown;
          const color = isActive ? readableColor(tab.color) : '#7D766F';
          return (
            <Pressable
              key={tab.key}
              role="tab"
              aria-selected={isActive}
              onPress={() => onTabPress(tab.key)}
              style={[styles.tab, isActive && styles.active]}
            >
              <View style={styles.title}>
                <Image source={memberImages[tab.icon]} style={[styles.icon, !isActive && styles.pale]} />
                <Text variant="h3" numberOfLines={1} style={{ color }}>
                  {tab.title}
                </Text>
              </View>
              {isActive ? (
                <View style={[styles.bar, { backgroundColor: tab.color }]} />
              ) : (
                <Text variant="p3" numberOfLines={1} adjustsFontSizeToFit style={styles.tip}>
                  {tab.tip(benefitNumber)}
                </Text>
              )}
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  decoration: { position: 'absolute', right: px(20), bottom: px(64), width: px(84), height: px(84), opacity: 0.9 },
  user: { flexDirection: 'row', alignItems: 'center', gap: px(12), paddingHorizontal: px(16), paddingBottom: px(8) },
  words: { flex: 1, gap: px(4), paddingRight: px(90) },
  name: { flexDirection: 'row', alignItems: 'center', gap: px(6) },
  nameText: { flexShrink: 1 },
  badge: { width: 44, height: 18 },
  // Room for two lines: otherwise the tabs would move when the user switches between them.
  status: { minHeight: 2 * px(20) * fontScale },
  tabs: { flexDirection: 'row', height: px(56), marginHorizontal: px(8), gap: px(4) },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: px(2),
    borderTopLeftRadius: px(12),
    borderTopRightRadius: px(12),
    backgroundColor: 'rgba(255,255,255,.86)',
  },
  active: { backgroundColor: '#fff' },
  title: { flexDirection: 'row', alignItems: 'center', gap: px(4) },
  icon: { width: px(18), height: px(18) },
  pale: { opacity: 0.45 },
  bar: { width: px(24), height: 3, borderRadius: 2, marginTop: px(4) },
  tip: { color: '#7D766F' },
});
