import { StyleSheet, View } from 'react-native';
import { Spinner, Text } from '#/kit';

type Props = {
  loadText?: string;
  /** For a screen whose content is itself turned. */
  rotate?: boolean;
};

/** Covers its parent while the content loads. */
export function Loading({ loadText = '加载中...', rotate = false }: Props) {
  return (
    <View style={[styles.layer, rotate && { transform: [{ rotate: '90deg' }] }]}>
      <Spinner size={36} />
      {loadText !== '' && (
        <Text color="black" fontSize={14} style={{ marginTop: 5 }}>
          {loadText}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    zIndex: 9999,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 30,
  },
});
