import { StyleSheet } from 'react-native';
import { Pressable, Text } from '#/kit';
import { px } from '#/theme';
import { gold } from './colors';
import { openMemberPage } from './memberPages';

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
  // High enough to tap without a `hitSlop`, which would overlap if the links are below each other.
  link: { justifyContent: 'center', minHeight: px(32) },
});
