import { useEffectEvent, useState } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { encode } from 'uqr';
import { Modal, Text } from '#/kit';
import { CloseCross } from '#/screens/circleOfFriends/CloseCross';
import { unitWidth } from '#/theme';

type Props = { text: string; isOpen: boolean; onClose: () => void };

/** A code for a phone that is held beside this one. A swipe in any direction puts it away. */
export function QrCodeModal({ text, isOpen, onClose }: Props) {
  const close = useEffectEvent(onClose);
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.hypot(dx, dy) > 30,
      onPanResponderGrant: () => close(),
    }),
  );
  return (
    <Modal visible={isOpen} onClose={onClose}>
      <View {...panHandlers} style={styles.card}>
        <CloseCross onPress={onClose} />
        <Text variant="h2">请亲人使用微信扫一扫</Text>
        <QrCode text={text} size={284 * unitWidth} />
      </View>
    </Modal>
  );
}

function QrCode({ text, size }: { text: string; size: number }) {
  const { data, size: cells } = encode(text, { border: 0 });
  const path = data.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : ''))).join('');
  return (
    <Svg role="img" aria-label="二维码" width={size} height={size} viewBox={`0 0 ${cells} ${cells}`}>
      <Path d={path} fill="#000" />
    </Svg>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: 40 * unitWidth,
    width: 520 * unitWidth,
    paddingTop: 70 * unitWidth,
    paddingBottom: 60 * unitWidth,
    borderRadius: 24 * unitWidth,
    backgroundColor: '#fff',
  },
});
