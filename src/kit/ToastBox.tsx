import { StyleSheet, View } from 'react-native';
import { px } from '../theme';
import { Spinner } from './Spinner';
import { Text } from './Text';

type Props = { text: string; maxWidth: number; isLoading?: boolean };

/** The dark, see-through box of a short message. */
export function ToastBox({ text, maxWidth, isLoading }: Props) {
  return (
    <View style={[styles.box, { maxWidth }]}>
      {isLoading && <Spinner size={28} color="#fff" />}
      {text !== '' && (
        <Text color="white" fontSize={14} lineHeight={20} textAlign="center">
          {text}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: px(10),
    paddingVertical: px(10),
    paddingHorizontal: px(16),
    borderRadius: px(8),
    backgroundColor: 'rgba(0,0,0,.7)',
  },
});
