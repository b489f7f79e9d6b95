import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '#/components/navigation/navigate';
import { BottomBar } from '#/components/page/BottomBar';
import { alert, CheckMark, Pressable, Text } from '#/kit';
import { webUrl } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { brandName } from '#/utils/build';

/** Whether the user agrees to face recognition. It is asked again each time a screen opens. */
export function useAgreement() {
  const [isAgreed, setIsAgreed] = useState(false);
  return {
    isAgreed,
    toggle: () => setIsAgreed(!isAgreed),
    /** Calls `run` if the user has agreed; otherwise asks for the agreement. */
    runIfAgreed: (run: () => void) =>
      isAgreed ? run() : alert({ title: '提示', content: '请先阅读和同意底部的协议' }),
  };
}

/** The bar at the bottom of a page from which a face can be photographed. */
export function AgreementBar({ isAgreed, toggle }: Pick<ReturnType<typeof useAgreement>, 'isAgreed' | 'toggle'>) {
  return (
    <BottomBar>
      <View style={styles.bar}>
        <CheckMark isChecked={isAgreed} onPress={toggle} size={px(18)} label="我已阅读并同意" />
        <Pressable role="link" hitSlop={12} onPress={openAgreement} style={styles.link}>
          <Text variant="p2" style={{ color: themeColors.accentText }}>
            {`《${brandName}人脸识别服务协议》`}
          </Text>
        </Pressable>
      </View>
    </BottomBar>
  );
}

const openAgreement = () =>
  navigate('CommonStack', {
    screen: 'WebViewScreen',
    params: { title: '人脸识别服务协议', link: webUrl`/content/veriface-agreement`, isForAnyChild: true },
  });

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
  },
  link: { flexShrink: 1 },
});
