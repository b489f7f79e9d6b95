import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { growthArchivesImages as images } from '#/assets/images/growthArchives';
import { Pressable, Text } from '#/kit';
import type { EvaluationTopic } from '#/screens/growthArchives/requests/evaluation';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors, unitWidth } from '#/theme';
import { subjectColors } from './subjects';

type Option = NonNullable<EvaluationTopic['evaluationOption']>[number];

type Props = {
  topic: EvaluationTopic;
  /** The id of the saved option. */
  chosen?: Id;
  onChoose: (option: Option) => Promise<void>;
};

/** One thing that a child learns, with one to three stars to choose from. */
export function TopicCard({ topic, chosen, onChoose }: Props) {
  const { subject, name, evaluationOption } = topic;
  const [pendingId, setPendingId] = useState<Id>();
  const { color, backgroundColor } = subjectColors(subject);
  const choose = async (option: Option) => {
    if (option.optionId === pendingId) return;
    setPendingId(option.optionId);
    await onChoose(option).catch(() => {}); // the request client has shown the error
    setPendingId((now) => (now === option.optionId ? undefined : now));
  };

  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text variant="p4" style={[styles.subject, { color, borderColor: color, backgroundColor }]}>
          {subject}
        </Text>
        <Text variant="p2" style={styles.name}>
          {name}
        </Text>
      </View>
      <View role="radiogroup" aria-label={name} style={styles.options}>
        {evaluationOption?.map((option) => {
          const { optionId, optionName, score } = option;
          const isChosen = String(optionId) === String(chosen);
          const isPending = optionId === pendingId && !isChosen;
          return (
            <Pressable
              key={optionId}
              role="radio"
              aria-label={optionName}
              aria-checked={isChosen}
              onPress={() => choose(option)}
              style={styles.option}
            >
              <Image source={star(score, isChosen || isPending)} style={[styles.star, isPending && styles.faint]} />
              <Text variant="p3" color={isChosen ? 'gray500' : 'gray300'}>
                {optionName}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

function star(score: number, isColored: boolean) {
  if (score === 1) return isColored ? images.star1 : images.star1Disabled;
  if (score === 2) return isColored ? images.star2 : images.star2Disabled;
  return isColored ? images.star3 : images.star3Disabled;
}

const styles = StyleSheet.create({
  card: {
    gap: px(12),
    paddingVertical: px(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: themeColors.gray100,
  },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: px(8) },
  subject: { paddingHorizontal: px(6), paddingVertical: px(1), borderWidth: 1, borderRadius: px(4) },
  name: { flex: 1 },
  options: { flexDirection: 'row' },
  option: { flex: 1, alignItems: 'center', gap: px(4) },
  star: { width: 120 * unitWidth, height: 120 * unitWidth },
  faint: { opacity: 0.5 },
});
