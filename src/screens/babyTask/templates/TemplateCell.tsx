/*
 * Draws one cell of the template grid: a square-sized cover labelled with the number of
 * participants, and one line of title below. A tap opens the template by its id.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { Pressable, Text } from '#/kit';
import { Cover } from '#/screens/babyTask/Cover';
import type { TemplateRow } from '#/screens/babyTask/requests/templates';
import { linesFor, px, unitWidth } from '#/theme';
import { participants } from './participants';

/** A template in a grid of three columns. */
export function TemplateCell({ template }: { template: TemplateRow }) {
  const { templateId, title, cover, useNum } = template;
  const { navigate } = useNavigation<Navigation<'BabyTaskStack'>>();
  return (
    <Pressable onPress={() => navigate('TemplateDetailScreen', { id: templateId })} style={styles.cell}>
      <Cover uri={cover} size={SIZE} label={participants(useNum)} />
      <Text variant="p3" numberOfLines={linesFor(1)}>
        {title}
      </Text>
    </Pressable>
  );
}

/** The size of the cover, in units of the design. */
const SIZE = 200;

/**
 * `Cover` gets the bare 200, while the cell multiplies it by `unitWidth`. Both start from `SIZE`,
 * so a change there also affects how three cells fit in the row of `TemplateGrid`.
 */
const styles = StyleSheet.create({ cell: { width: SIZE * unitWidth, gap: px(6) } });
