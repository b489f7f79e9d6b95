import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CameraView } from '#/device/camera';
import { scannedText } from '#/device/scannedText';
import { px } from '#/theme';
import { CameraNotice } from './CameraNotice';
import { createCodeFilter } from './codeFilter';
import { ScanWindow } from './ScanWindow';
import { useCamera } from './useCamera';

type Props = {
  /** The kinds of code to read; others are ignored. */
  codes: ('qr' | 'ean13')[];
  /** The side of the square in the middle. The picture around it is darkened, if the scanner is larger than the square. */
  side?: number;
  onCode: (code: string) => void;
  /** The code that the previous page has read. It is ignored until it has left the picture. */
  previousCode?: string;
};

/**
 * Reads codes with the back camera, one after another, while its page is in front. It fills its parent, and shows a notice
 * there if the camera can't be used.
 */
export function Scanner({ codes, side = px(300), onCode, previousCode }: Props) {
  const { isOn, problem, ask, fail } = useCamera();
  // Workaround: in a browser, expo-camera always calls the first `onBarcodeScanned` that it got, even once after its `CameraView`
  // has gone. Remove it when `useWebBarcodeScanner` calls the latest one.
  const latestHandler = useRef<Props['onCode']>(undefined);
  useEffect(() => {
    latestHandler.current = isOn ? onCode : undefined;
    return () => {
      latestHandler.current = undefined;
    };
  });
  const [onRead] = useState(() => createCodeFilter((code) => latestHandler.current?.(code), previousCode));

  return (
    <View style={styles.scanner}>
      {isOn && (
        <>
          <CameraView
            facing="back"
            barcodeScannerSettings={{ barcodeTypes: codes }}
            onBarcodeScanned={(result) => {
              const code = scannedText(result);
              if (code) onRead(code);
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
