import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Spinner, Text } from '#/kit';

type Props = {
  loadText?: string;
  /** For a screen whose content is rotated. */
  rotate?: boolean;
  /** Offered if loading takes long. If `loadText` shows the progress, each change starts the waiting time again. */
  onRetry?: () => void;
};

/** In ms. */
const RETRY_DELAY = 10_000;

/** Covers its parent while the content loads. */
export function Loading({ loadText = '加载中...', rotate = false, onRetry }: Props) {
  return (
    <View style={[styles.layer, rotate && { transform: [{ rotate: '90deg' }] }]}>
      <Spinner size={36} />
      {loadText !== '' && (
        <Text color="black" fontSize={14} style={{ marginTop: 5 }}>
          {loadText}
        </Text>
      )}
      {onRetry && <DelayedRetry key={loadText} onRetry={onRetry} />}
    </View>
  );
}

function DelayedRetry({ onRetry }: { onRetry: () => void }) {
  const [isVisible, setIsVisible] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsVisible(true), RETRY_DELAY);
    return () => clearTimeout(timer);
  }, []);
  if (!isVisible) return null;
  return (
    <>
      <Text variant="p1" color="gray400" style={{ marginVertical: 10 }}>
        网络较慢，请继续等待或重试
      </Text>
      <Button type="secondary" title="点击重试" onPress={onRetry} />
    </>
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
