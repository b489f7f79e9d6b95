/*
 * Draws one row of a ranking of templates: its place, its cover, a line of text with category and
 * title, and how many have taken part. The row holds no state: the list that shows it passes the
 * position and the length of the title, so the same row serves the short ranking on the home page
 * and the full one. A tap opens the template by its `templateId`.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { RankPlace } from '#/components/page/RankPlace';
import { Arrow, Pressable, Text } from '#/kit';
import { Cover } from '#/screens/babyTask/Cover';
import type { TemplateRow } from '#/screens/babyTask/requests/templates';
import { hairlineWidth, linesFor, px, themeColors, unitWidth } from '#/theme';
import { shorten } from '#/utils/text';
import { participants } from './participants';

type Props = {
  template: TemplateRow;
  /** Counted from 0. */
  index: number;
  /** How many characters of the title are shown. */
  titleLength: number;
};

/** A template with its place in the ranking. */
export function RankedTemplate({ template, index, titleLength }: Props) {
  // Without a category name the title stands alone, with no separator before it. Index 0 shows
  // place 1 and has no border; index 1 shows place 2 with a border on top, so lines run only
  // between rows.
  const { templateId, templateCateName, title, cover, useNum } = template;
  const { navigate } = useNavigation<Navigation<'BabyTaskStack'>>();
  return (
    <Pressable
      onPress={() => navigate('TemplateDetailScreen', { id: templateId })}
      style={[styles.row, index > 0 && styles.line]}
    >
      <RankPlace place={index + 1} />
      <Cover uri={cover} />
      <View style={styles.texts}>
        <Text variant="p1" numberOfLines={linesFor(1)}>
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

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    marginHorizontal: 30 * unitWidth,
    paddingVertical: px(12),
  },
  line: { borderTopWidth: hairlineWidth, borderColor: themeColors.gray100 },
  texts: { flex: 1, gap: px(6) },
});
