import { StyleSheet, View } from 'react-native';
import { QrCode } from '#/components/controls/QrCode';
import { FormIcon } from '#/components/designedForms/FormIcon';
import { useCodeDownload } from '#/components/media/useCodeDownload';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Button, Text } from '#/kit';
import { type CustomForm, getQRcodeBase64 } from '#/screens/form/requests';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { brandName } from '#/utils/build';
import { stackLink } from '#/utils/links';

/** Shows a QR code that people scan with the app to fill in a form. */
export function ShareScreen({
  route,
}: ScreenProps<'FormStack', Pick<CustomForm, 'instanceId' | 'instanceName' | 'iconUrl'>>) {
  const { instanceId = '', instanceName = '', iconUrl } = route.params ?? {};
  const download = useCodeDownload({
    requestCode: () => getQRcodeBase64({ instanceId, instanceName }),
    name: `校园台账-${instanceName}-邀请填写-`,
  });
  return (
    <Container>
      <View style={styles.panel}>
        <View style={styles.form}>
          <FormIcon uri={iconUrl} size={32} />
          <Text variant="h2" numberOfLines={2} style={{ flex: 1 }}>
            {instanceName}
          </Text>
        </View>
        <View style={styles.code}>
          <QrCode text={invitation(instanceId)} size={px(128)} />
        </View>
        <Button
          type="secondary"
          size="small"
          title="下载二维码"
          borderRadius={px(16)}
          loading={download.isBusy}
          onPress={download.run}
        />
      </View>
      <Text variant="p3" color="gray300" textAlign="center">{`注意：需要使用${brandName}APP扫码填写`}</Text>
    </Container>
  );
}

/** The text in the code, for the scanner of the apps: `fid` "20002" tells it to open the link. */
const invitation = (instanceId: Id) =>
  JSON.stringify({
    message: `请使用${brandName}APP扫码`,
    fid: '20002',
    router: stackLink('FormStack', 'SubmitScreen', { instanceId }),
  });

const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    gap: px(20),
    margin: px(16),
    padding: px(16),
    borderRadius: px(12),
    backgroundColor: '#EFF3FF',
  },
  form: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: px(10) },
  code: { padding: px(10), backgroundColor: '#fff' },
});
