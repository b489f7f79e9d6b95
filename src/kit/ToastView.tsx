import { StyleSheet, View } from 'react-native';
import { deviceWidth, px } from '#/theme';
import { Spinner } from './Spinner';
import { Text } from './Text';
import { ToastPlace, type ToastPosition } from './ToastPlace';

export type ToastViewProps = {
  text: string;
  position?: ToastPosition;
  /** How long it shows; without it, until it is removed. */
  ms?: number;
  isLoading?: boolean;
  maxWidth?: number;
};

/** A short message in a dark, see-through box. */
export function ToastView({ text, position = 'middle', ms, isLoading, maxWidth = deviceWidth * 0.75 }: ToastViewProps) {
  return (
    <ToastPlace position={position} ms={ms} announcement={text}>
      <View style={[styles.box, { maxWidth }]}>
        {isLoading && <Spinner size={28} color="#fff" />}
        {text !== '' && (
          <Text color="white" fontSize={14} lineHeight={20} textAlign="center">
            {text}
          </Text>
        )}
      </View>
    </ToastPlace>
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
