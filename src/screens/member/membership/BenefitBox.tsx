import { useRef, useState } from 'react';
import { Image, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { memberImages } from '#/assets/images/member';
import { gold } from '#/components/offers/colors';
import { Carousel, type CarouselHandle, Picture, Pressable, ScrollView, Text } from '#/kit';
import type { VipBenefit } from '#/screens/member/requests/benefits';
import { settings } from '#/settings';
import { deviceWidth, px, themeColors, unitWidth } from '#/theme';
import { MemberBenefitModal } from './MemberBenefitModal';

const media = (name: string) => `${settings.mediaUrl}/production/app/member/${name}`;
/** The width of an entry below the pictures. */
const ENTRY = 95;

/** The benefits of a membership: a carousel of pictures, with their names below. */
export function BenefitBox({ benefitArray }: { benefitArray: VipBenefit[] }) {
  const [active, setActive] = useState(0);
  const [isExplained, setIsExplained] = useState(false);
  const carousel = useRef<CarouselHandle>(null);
  const strip = useRef<ScrollViewInstance>(null);

  const shown = benefitArray.filter(({ is_collapsed }) => is_collapsed === 0);
  const slides = [...shown.map(({ swiper_img }) => swiper_img || media('bgmember.png')), media('benefitBanner6.png')];
  const entries = [...shown.map(({ short_title }) => short_title), '更多权益'];
  const showEntry = (index: number) => {
    setActive(index);
    strip.current?.scrollTo({ x: Math.max(0, index * ENTRY - 30), animated: true });
  };

  return (
    <View style={styles.box}>
      <Pressable onPress={() => setIsExplained(true)} style={styles.title}>
        <Text variant="h2">
          栖果会员尊享<Text style={styles.gold}>{benefitArray.length}</Text>大特权
        </Text>
        <Image source={memberImages.questionCircleIcon} style={styles.help} />
      </Pressable>
      <View style={styles.slides}>
        <Carousel
          ref={carousel}
          items={slides}
          width={WIDTH}
          height={HEIGHT}
          isLoop
          onSlideChange={showEntry}
          renderItem={(uri) => <Picture uri={uri} height={HEIGHT} />}
        />
      </View>
      {entries.length > 1 && (
        <ScrollView ref={strip} horizontal showsHorizontalScrollIndicator={false} style={styles.strip}>
          {entries.map((name, index) => {
            const color = index === active ? gold.text : themeColors.gray300;
            return (
              <Pressable
                // biome-ignore lint/suspicious/noArrayIndexKey: an entry has no id but its position
                key={index}
                role="tab"
                aria-selected={index === active}
                onPress={() => {
                  carousel.current?.scrollTo(index);
                  setActive(index);
                }}
                style={styles.entry}
              >
                <View style={[styles.pointer, index === active && styles.shownPointer]} />
                <Text variant="h3" style={{ color }}>
                  {index + 1}
                </Text>
                <Text variant="p2" numberOfLines={2} style={[styles.name, { color }]}>
                  {name}
                </Text>
              </Pressable>
            );
          })}
        </ScrollView>
      )}
      <MemberBenefitModal visible={isExplained} benefit={benefitArray} onClose={() => setIsExplained(false)} />
    </View>
  );
}

const WIDTH = deviceWidth - 60 * unitWidth;
const HEIGHT = 300 * unitWidth;

const styles = StyleSheet.create({
  box: { gap: px(12) },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px(4), minHeight: px(28) },
  gold: { color: gold.text },
  help: { width: px(16), height: px(16) },
  slides: { alignSelf: 'center', borderRadius: 8, overflow: 'hidden' },
  strip: { marginHorizontal: 30 * unitWidth },
  entry: { alignItems: 'center', gap: px(2), width: ENTRY, minHeight: px(64), paddingHorizontal: 4 },
  pointer: {
    borderWidth: 6,
    borderTopWidth: 0,
    borderColor: 'transparent',
  },
  shownPointer: { borderBottomColor: gold.edge },
  name: { textAlign: 'center' },
});
