import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Overlay, Pressable, Spinner, Text } from '#/kit';
import { unitWidth } from '#/theme';

type Props = {
  show?: boolean;
  showText?: string;
  showLoadingColor?: string;
  /** Hides the screen below. */
  fullWrap?: boolean;
  /** Covers only its parent, not the whole window. */
  isContent?: boolean;
  modeViewStyle?: StyleProp<ViewStyle>;
  backgroundColor?: string;
  handelClick?: () => void;
};

/** Blocks touches while a screen loads or saves. The back key still works. */
export function LoadingModal({ show = false, isContent = false, ...layer }: Props) {
  if (!show) return null;
  return isContent ? (
    <Layer {...layer} />
  ) : (
    <Overlay isModal={false}>
      <Layer {...layer} />
    </Overlay>
  );
}

function Layer({
  showText = '数据加载中...',
  showLoadingColor = '#fff',
  fullWrap,
  modeViewStyle,
  backgroundColor,
  handelClick,
}: Props) {
  return (
    <Pressable
      role="none"
      activeOpacity={1}
      onPress={handelClick}
      style={[styles.layer, fullWrap && styles.white, modeViewStyle]}
    >
      <View style={[styles.centre, { backgroundColor }]}>
        <View role="alert" style={styles.box}>
          <Spinner size={36} color={showLoadingColor} />
          <Text color="white" style={styles.text}>
            {showText}
          </Text>
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 9999 },
  white: { backgroundColor: '#fff' },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: {
    width: 200 * unitWidth,
    height: 200 * unitWidth,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: 'rgba(60,60,60,.7)',
  },
  text: { marginTop: 10, fontSize: 24 * unitWidth },
});
