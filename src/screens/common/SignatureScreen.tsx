import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeadLeft } from '#/components/navigation/HeadLeft';
import type { ScreenProps } from '#/components/navigation/routes';
import { useReturnResult } from '#/components/navigation/useReturnResult';
import { HostedPage } from '#/components/page/HostedPage';
import { Landscape } from '#/components/page/Landscape';
import { Loading } from '#/components/page/Loading';
import { Text, toast } from '#/kit';
import { webUrl } from '#/services/serviceAddresses';

type Params = {
  title: string;
  /** Called with the URL of the stored signature. */
  update: (url: string) => void;
};

/** Shows a web page of the mobile site on which the user signs by hand; the page stores the picture. */
export function SignatureScreen({ route, navigation }: ScreenProps<'CommonStack', Params>) {
  const { title, update } = route.params ?? {};
  const returnResult = useReturnResult(update);

  // A stroke that begins at the edge of the phone would close the screen, and the signature would be lost.
  useLayoutEffect(() => navigation.getParent()?.setOptions({ gestureEnabled: false }), [navigation]);

  const onMessage = ({ url }: Record<string, unknown>) => {
    if (typeof url === 'string' && url) void returnResult.run(url);
    else toast.middle('请填写签名');
  };
  return (
    <View style={{ flex: 1 }}>
      <Landscape>
        <View style={styles.header}>
          <HeadLeft />
          <Text color="black" fontSize={16}>
            {title}
          </Text>
        </View>
        <HostedPage link={webUrl`/notice/signature`} token="header" isForAnyChild onMessage={onMessage} />
      </Landscape>
      {returnResult.isBusy && <Loading rotate />}
    </View>
  );
}

const styles = StyleSheet.create({ header: { flexDirection: 'row', alignItems: 'center' } });
