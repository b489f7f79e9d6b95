import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CameraView } from '#/device/camera';
import { scannedText } from '#/device/scannedText';
import { px } from '#/theme';
import { CameraNotice } from './CameraNotice';
import { firstSight } from './firstSight';
import { ScanWindow } from './ScanWindow';
import { useCamera } from './useCamera';

type Props = {
  /** The kinds that are read; others are passed over. */
  codes: ('qr' | 'ean13')[];
  /** The side of the window in the middle. Around it the picture is darkened: a scanner of that size is all window. */
  side?: number;
  onCode: (code: string) => void;
  /** What the page before has read. It counts again once it has left the picture. */
  last?: string;
};

/**
 * The back camera, which reads one code after another for as long as its page is in front. It fills the place that it is
 * given, and says there why it can't be used.
 */
export function Scanner({ codes, side = px(300), onCode, last }: Props) {
  const { isOn, problem, ask, fail } = useCamera();
  // A browser keeps the first handler that it gets, and may still read a last picture when the page has been left.
  const hear = useRef<Props['onCode']>(undefined);
  useEffect(() => {
    hear.current = isOn ? onCode : undefined;
    return () => {
      hear.current = undefined;
    };
  });
  const [see] = useState(() => firstSight((code) => hear.current?.(code), last));

  return (
    <View style={styles.scanner}>
      {isOn && (
        <>
          <CameraView
            facing="back"
            barcodeScannerSettings={{ barcodeTypes: codes }}
            onBarcodeScanned={(result) => {
              const code = scannedText(result);
              if (code) see(code);
            }}
            onMountError={fail}
            style={StyleSheet.absoluteFill}
          />
          <ScanWindow side={side} />
        </>
      )}
      {problem && <CameraNotice problem={problem} purpose="扫码" refusal="请打开相机权限" onRetry={ask} />}
    </View>
  );
}

const styles = StyleSheet.create({ scanner: { flex: 1, overflow: 'hidden', backgroundColor: '#1D2129' } });
