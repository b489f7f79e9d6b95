import { Image, StyleSheet, View } from 'react-native';
import { memberImages } from '#/assets/images/member';
import { gold } from '#/components/offers/colors';
import { openMemberPage } from '#/components/offers/memberPages';
import { Pressable, ScrollView, Text } from '#/kit';
import type { MemberActivityConfig } from '#/screens/member/requests/packages';
import { px } from '#/theme';
import { keysOf } from '#/utils/keysOf';

/** The gifts that come with a package. */
export function LimitedFreeGiftsSection({ title, gifts }: { title: string; gifts: MemberActivityConfig['activity'] }) {
  const keys = keysOf(gifts.map(({ name }) => name));
  return (
    <View style={styles.section}>
      <Pressable onPress={() => openMemberPage('gifts')} style={styles.title}>
        <Text variant="h3">{title}</Text>
        <Image source={memberImages.questionCircleIcon} style={styles.help} />
      </Pressable>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.gifts}>
        {gifts.map(({ name, discountPrice, price }, index) => (
          <View key={keys[index]} style={styles.gift}>
            <Text variant="p2" numberOfLines={1}>
              {name}
            </Text>
            <Text variant="p2" style={{ color: gold.text }}>
              {discountPrice}{' '}
              {price !== '' && (
                <Text color="gray300" style={styles.before}>
                  {price}
                </Text>
              )}
            </Text>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: px(8) },
  title: { flexDirection: 'row', alignItems: 'center', gap: px(4), minHeight: px(28) },
  help: { width: px(16), height: px(16) },
  gifts: { gap: px(8) },
  gift: { maxWidth: px(160), padding: px(8), gap: px(4), borderRadius: px(8), backgroundColor: gold.ground },
  before: { textDecorationLine: 'line-through' },
});
