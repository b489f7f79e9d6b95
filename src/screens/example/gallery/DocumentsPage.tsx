import { useState } from 'react';
import { View } from 'react-native';
import { ExportSheet } from '#/components/documents/ExportSheet';
import { makePdf } from '#/components/documents/makePdf';
import { usePrinting } from '#/components/documents/usePrinting';
import { useSharing } from '#/components/documents/useSharing';
import { FileView } from '#/components/media/fileView/FileView';
import { sendDocument } from '#/components/media/upload/sendDocument';
import { navigate } from '#/components/navigation/navigate';
import { useAction } from '#/components/requests/useAction';
import { WebView } from '#/device/webView';
import { Button, Empty, sheets, TextInput } from '#/kit';
import { settings } from '#/settings';
import { px } from '#/theme';
import { consentForm } from './consentForm';
import { Example, GalleryPage } from './GalleryPage';

/** A document that can be printed, shared and uploaded. */
export function DocumentsPage() {
  const [child, setChild] = useState('李沐辰');
  const [signature, setSignature] = useState('');
  const [stored, setStored] = useState('');
  const title = `${child}的春游活动同意书`;
  const document = () => consentForm(child, signature);

  const printing = usePrinting(document);
  const sharing = useSharing(title, document);
  const storing = useAction(
    async () => {
      const pdf = await makePdf(title, document());
      return (pdf && (await sendDocument('babyTask', pdf))) ?? false;
    },
    { next: ({ url }) => setStored(url) },
  );
  const sharingStored = useSharing(title, () => stored);
  const sign = () =>
    navigate('CommonStack', { screen: 'SignatureScreen', params: { title: '家长签名', update: setSignature } });

  return (
    <GalleryPage>
      <Example name="同意书">
        <TextInput value={child} onChangeText={setChild} placeholder="孩子姓名" boxed />
        <View style={{ height: px(240) }}>
          <WebView source={{ html: String(document()) }} />
        </View>
        <Button title="去签名" type="secondary" onPress={sign} />
        <Button title="打印" loading={printing.isBusy} onPress={printing.run} />
        <Button title="分享PDF" loading={sharing.isBusy} onPress={sharing.run} />
      </Example>
      <Example name="已存的文件">
        <View style={{ height: px(240) }}>{stored ? <FileView url={stored} /> : <Empty />}</View>
        <Button title="存储PDF" type="secondary" loading={storing.isBusy} onPress={storing.run} />
        <Button title="分享已存的PDF" loading={sharingStored.isBusy} disabled={!stored} onPress={sharingStored.run} />
      </Example>
      <Example name="导出">
        <Button title="选择导出内容" type="secondary" onPress={() => sheets.show('exportExample')} />
      </Example>
      <ExportSheet
        id="exportExample"
        title="导出春游记录"
        kinds={[
          { type: 1, label: '录音' },
          { type: 2, label: '文字记录', hasFormats: true, hasDisplayInfo: true },
        ]}
        initialType={2}
        send={async ({ format }) => {
          const fileName = `春游记录.${format}`;
          return { fileName, fileUrl: `${settings.mediaUrl}/production/files/${fileName}` };
        }}
      />
    </GalleryPage>
  );
}
