import { useNavigation } from '@react-navigation/native';
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import type { Navigation } from '#/components/navigation/routes';
import { Arrow, Pressable, Text } from '#/kit';
import { Cover } from '#/screens/babyTask/Cover';
import type { TemplateRow } from '#/screens/babyTask/requests/templates';
import { hairlineWidth, px, themeColors, unitWidth } from '#/theme';
import { shorten } from '#/utils/text';
import { participants } from './participants';

type Props = {
  template: TemplateRow;
  /** Counted from 0. */
  place: number;
  /** How many characters of its title there is room for. */
  titleLength: number;
};

/** A template on its place in the ranking. */
export function RankedTemplate({ template, place, titleLength }: Props) {
  const { templateId, templateCateName, title, cover, useNum } = template;
  const { navigate } = useNavigation<Navigation<'BabyTaskStack'>>();
  const medal = medals[place];
  return (
    <Pressable
      onPress={() => navigate('TemplateDetailScreen', { id: templateId })}
      style={[styles.row, place > 0 && styles.line]}
    >
      <View style={styles.place}>
        {medal ? (
          <Image source={medal} aria-label={`第${place + 1}名`} style={styles.medal} />
        ) : (
          <Text variant="h2">{place + 1}</Text>
        )}
      </View>
      <Cover uri={cover} />
      <View style={styles.texts}>
        <Text variant="p1" numberOfLines={1}>
          {templateCateName && `${templateCateName} | `}
          {shorten(title, titleLength)}
        </Text>
        <Text variant="p3" color="gray300">
          {participants(useNum)}
        </Text>
      </View>
      <Arrow />
    </Pressable>
  );
}

const medals = [commonImages.rankingNo1Icon, commonImages.rankingNo2Icon, commonImages.rankingNo3Icon];

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    marginHorizontal: 30 * unitWidth,
    paddingVertical: px(12),
  },
  line: { borderTopWidth: hairlineWidth, borderColor: themeColors.gray100 },
  place: { alignItems: 'center', width: px(28) },
  medal: { width: px(26), height: px(26), resizeMode: 'contain' },
  texts: { flex: 1, gap: px(6) },
});
