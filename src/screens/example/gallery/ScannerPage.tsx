/*
 * Mounts one scanner at a time, for the whole page or for a small square, and appends each code it
 * reports to a list. The list lives in the page, so it survives a change of mode.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Scanner } from '#/components/camera/Scanner';
import { Container } from '#/components/page/Container';
import { Segments, Text } from '#/kit';
import { px } from '#/theme';

const modes = [
  { label: '整页，只扫条形码', value: 'page' },
  { label: '小窗，也扫二维码', value: 'window' },
];

/** Scans codes on the whole page or in a small window, and lists them. */
export function ScannerPage() {
  // Selects the accepted codes as well as the layout: `page` takes only ean13, `window` takes qr
  // too.
  const [mode, setMode] = useState('page');
  const [codes, setCodes] = useState<string[]>([]);
  // Appends to the latest list, so codes reported in quick succession are all kept, repeats
  // included.
  const addCode = (code: string) => setCodes((before) => [...before, code]);
  return (
    <Container>
      <Segments options={modes} value={mode} onChange={setMode} style={{ margin: px(10) }} />
      <Text style={{ marginHorizontal: px(16), height: px(40) }}>{`扫到 ${codes.join(' ')}`}</Text>
      {mode === 'page' ? (
        <Scanner key="page" codes={['ean13']} onCode={addCode} />
      ) : (
        <View style={{ alignSelf: 'center', width: px(233), height: px(233) }}>
          <Scanner codes={['qr', 'ean13']} side={px(233)} onCode={addCode} />
        </View>
      )}
    </Container>
  );
}
