import { StyleSheet, View, type ViewProps } from 'react-native';
import { px } from '#/theme';
import { Pressable, type PressableProps } from './Pressable';

type Props = ViewProps & Pick<PressableProps, 'onPress'>;

/** A white card on a page's grey background. With `onPress` the whole card is a button. */
export function Card({ onPress, style, ...props }: Props) {
  const cardStyle = [styles.card, style];
  return onPress ? <Pressable {...props} onPress={onPress} style={cardStyle} /> : <View {...props} style={cardStyle} />;
}

const styles = StyleSheet.create({ card: { padding: px(16), borderRadius: px(12), backgroundColor: '#fff' } });
