import { Image, StyleSheet, View } from 'react-native';
import { commBookImages } from '#/assets/images/commBook';
import { Pressable } from '#/kit';
import { px } from '#/theme';

type Props = {
  /** What is rated, for screen readers. */
  name: string;
  rating: number;
  /** Without it, the stars are read-only. */
  onChange?: (rating: number) => void;
};

export const StarRating = ({ name, rating, onChange }: Props) => (
  <View role={onChange ? 'radiogroup' : 'img'} aria-label={onChange ? name : `${name}${rating}星`} style={styles.row}>
    {[1, 2, 3, 4, 5].map((star) => {
      const source = star <= rating ? commBookImages.starSelectedIcon : commBookImages.starUnSelectedIcon;
      const picture = <Image key={star} source={source} style={styles.star} />;
      if (!onChange) return picture;
      return (
        <Pressable
          key={star}
          role="radio"
          aria-label={`${name}${star}星`}
          aria-checked={star === rating}
          activeOpacity={1}
          onPress={() => onChange(star)}
          style={styles.touch}
        >
          {picture}
        </Pressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  star: { width: px(20), height: px(20), marginHorizontal: px(4) },
  touch: { height: px(44), justifyContent: 'center' },
});
