/*
 * Previews the introduction of a task or a template: a heading, three lines of bare text and, if
 * the first file offers one, a picture. A tap passes on whichever id the card was given, and the
 * detail screen loads the full text itself.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { MediaResource } from '#/components/media/mediaResource';
import type { Navigation } from '#/components/navigation/routes';
import { Arrow, Card, Picture, Text } from '#/kit';
import { card } from '#/screens/babyTask/task/card';
import type { Id } from '#/services/serviceAddresses';
import { linesFor, px, unitWidth } from '#/theme';
import { extractTextFromHTML } from '#/utils/extractTextFromHTML';
import { imageThumbnail } from '#/utils/thumbnails';

/** `content`: plain text or HTML. A card shows a task or a template. */
type Props = { content?: string; resource?: readonly MediaResource[] } & ({ taskId: Id } | { templateId: Id });

/** The beginning of a task's or a template's text. A tap opens all of it. */
export function TaskDescriptionCard({ content, resource, ...params }: Props) {
  // `params` is what remains of the props without the text and the files: either `taskId` or
  // `templateId`, just what the detail screen expects.
  const { navigate } = useNavigation<Navigation<'BabyTaskStack'>>();
  const image = pictureOf(resource?.[0]);
  return (
    <Card onPress={() => navigate('TaskDetailScreen', params)} style={card}>
      <Text variant="h2">任务介绍</Text>
      <View style={styles.row}>
        <View style={styles.texts}>
          <Text variant="p2" color="gray400" numberOfLines={linesFor(3)}>
            {extractTextFromHTML(content, 200)}
          </Text>
          <View style={styles.link}>
            <Text variant="p2" color="accentText">
              查看详情
            </Text>
            <Arrow />
          </View>
        </View>
        {image && <Picture uri={imageThumbnail(image, 228, 228)} width={SIDE} height={SIDE} radius={px(8)} />}
      </View>
    </Card>
  );
}

/**
 * Type 1 is shown by its own `url`, type 2 by its `cover`. Other types, or no file, give
 * undefined, and the text then takes the full width.
 */
function pictureOf(file?: MediaResource) {
  if (file?.resourceType === 1) return file.url;
  return file?.resourceType === 2 ? file.cover : undefined;
}

/**
 * The thumbnail is requested at 228, twice this number; change both together.
 */
const SIDE = 114 * unitWidth;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(12), marginTop: px(8) },
  texts: { flex: 1, gap: px(6) },
  link: { flexDirection: 'row', alignItems: 'center', gap: px(4) },
});
