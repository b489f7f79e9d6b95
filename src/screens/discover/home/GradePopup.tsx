import { StyleSheet, View } from 'react-native';
import { Pressable, Text } from '#/kit';
import { px, themeColors, unitWidth } from '#/theme';
import { gradeType } from '#/utils/codeTables';

/** The oldest first. */
const grades = [4, 3, 2, 1];

type Props = {
  /** 0: none yet. */
  grade: number;
  onChoose: (grade: number) => void;
};

/** Asks a teacher for the grade whose contents the feed shows. Only a choice closes it. */
export const GradePopup = ({ grade, onChoose }: Props) => (
  <View style={styles.card}>
    <Text role="heading" variant="h1">
      请选择
    </Text>
    {grades.map((option) => {
      const isChosen = option === grade;
      return (
        <Pressable
          key={option}
          role="radio"
          aria-checked={isChosen}
          onPress={() => onChoose(option)}
          style={[styles.option, isChosen && { backgroundColor: themeColors.primary200 }]}
        >
          <Text variant="p0" style={{ color: isChosen ? themeColors.textColor : '#333333' }}>
            {gradeType(option)}
          </Text>
        </Pressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  card: {
    width: 540 * unitWidth,
    alignItems: 'center',
    gap: px(16),
    padding: px(24),
    borderRadius: 36 * unitWidth,
    backgroundColor: '#fff',
  },
  option: {
    width: '100%',
    height: px(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px(22),
    backgroundColor: '#F0F0F0',
  },
});
