/*
 * Shows `text` as a QR code in a dialog whose visibility the parent controls. The cross, the modal
 * itself and a swipe over the card all end in `onClose`.
 */
import { useState } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';
import { QrCode } from '#/components/controls/QrCode';
import { Modal, Text, useStableCallback } from '#/kit';
import { CloseCross } from '#/screens/circleOfFriends/CloseCross';
import { unitWidth } from '#/theme';

type Props = { text: string; isOpen: boolean; onClose: () => void };

/** A QR code to scan with another phone. A swipe in any direction closes it. */
export function QrCodeModal({ text, isOpen, onClose }: Props) {
  const close = useStableCallback(onClose);
  // Created once and kept for all renders, so its handlers must call the stable `close` rather
  // than the `onClose` of the first render.
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      // Short movements are left alone: 20 across and 20 down is about 28, not enough; 20 and 24
      // is about 31 and closes.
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
