import { StyleSheet, View } from 'react-native';
import { CheckMark, Pressable, Text } from '#/kit';
import { px } from '#/theme';
import { gold } from './colors';
import { openMemberPage } from './memberPages';

type Props = { isAgreed: boolean; onChange: (isAgreed: boolean) => void };

export const AgreementRow = ({ isAgreed, onChange }: Props) => (
  <View style={styles.row}>
    <CheckMark isChecked={isAgreed} onPress={() => onChange(!isAgreed)} size={px(18)} label="我已经阅读并同意" />
    <AgreementLink name="member" />
    <AgreementLink name="renewal" />
  </View>
);

/** `onOpen` runs before the page opens. */
export const AgreementLink = ({ name, onOpen }: { name: 'member' | 'renewal'; onOpen?: () => void }) => (
  <Pressable
    role="link"
    style={styles.link}
    onPress={() => {
      onOpen?.();
      openMemberPage(name);
    }}
  >
    <Text variant="p2" style={{ color: gold.text }}>
      {name === 'member' ? '《会员服务协议》' : '《自动续费服务协议》'}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  // High enough for a thumb by itself: the links may lie below each other.
  link: { justifyContent: 'center', minHeight: px(32) },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
});
