import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { Pressable, Text } from '#/kit';
import { Cover } from '#/screens/babyTask/Cover';
import type { TemplateRow } from '#/screens/babyTask/requests/templates';
import { px, unitWidth } from '#/theme';
import { participants } from './participants';

/** A template in a grid of three columns; `size` is that of its cover, in units of the design. */
export function TemplateCell({ template, size }: { template: TemplateRow; size: number }) {
  const { templateId, title, cover, useNum } = template;
  const { navigate } = useNavigation<Navigation<'BabyTaskStack'>>();
  return (
    <Pressable
      onPress={() => navigate('TemplateDetailScreen', { id: templateId })}
      style={[styles.cell, { width: size * unitWidth }]}
    >
      <Cover uri={cover} size={size} label={participants(useNum)} />
      <Text variant="p3" numberOfLines={1}>
        {title}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({ cell: { gap: px(6) } });
