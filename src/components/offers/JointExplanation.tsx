import { StyleSheet } from 'react-native';
import { Icon, Pressable, Text } from '#/kit';
import { launch } from '#/services/host';
import { webUrl } from '#/services/serviceAddresses';
import { isJointMember, userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';

/** Opens the page that says what a joint membership is. */
export function JointExplanation({ onOpen }: { onOpen?: () => void }) {
  const isMember = userStore(isJointMember);
  const explain = () => {
    onOpen?.();
    launch(isMember ? webUrl`/content/newFederatioMembers` : webUrl`/content/federatioMembers`);
  };
  return (
    <Pressable hitSlop={10} onPress={explain} style={styles.link}>
      <Text variant="p2" color="gray400">
        什么是联合会员
      </Text>
      <Icon name="question" size={px(14)} color={themeColors.gray400} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ link: { flexDirection: 'row', alignItems: 'center', gap: px(4) } });
