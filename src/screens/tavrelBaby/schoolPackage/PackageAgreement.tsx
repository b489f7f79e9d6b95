import { StyleSheet } from 'react-native';
import { navigate } from '#/components/navigation/navigate';
import { CheckMark, Pressable, Text } from '#/kit';
import { webUrl } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { brandName } from '#/utils/build';

type Props = { isAgreed: boolean; onToggle: () => void };

const title = `${brandName}岚汐包年服务协议`;

/** A tap anywhere ticks the box, except on the link to the agreement. */
export const PackageAgreement = ({ isAgreed, onToggle }: Props) => (
  <Pressable role="none" accessible={false} focusable={false} onPress={onToggle} style={styles.row}>
    <CheckMark aria-label={`同意《${title}》`} isChecked={isAgreed} size={px(18)} onPress={onToggle} />
    <Text variant="p4" color="gray400" style={styles.text}>
      开通前请务必仔细阅读
      <Text role="link" color="accentText" onPress={openAgreement}>
        《{title}》
      </Text>
      规则
    </Text>
  </Pressable>
);

const openAgreement = () =>
  navigate('CommonStack', {
    screen: 'WebViewScreen',
    params: { title, link: webUrl`/content/service-agreement`, isForAnyChild: true },
  });

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: px(8), paddingVertical: px(10) },
  text: { flexShrink: 1 },
});
