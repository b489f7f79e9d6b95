import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Avatar, Icon, Modal, Pressable, ScrollView, Text } from '#/kit';
import type { VipBenefit } from '#/screens/member/requests/benefits';
import { settings } from '#/settings';
import { px, themeColors } from '#/theme';

type Props = { visible: boolean; onClose: () => void; benefit: VipBenefit[] };

/** Explains each benefit. */
export const MemberBenefitModal = ({ visible, onClose, benefit }: Props) => (
  <Modal visible={visible}>
    <View role="dialog" aria-label="栖果会员权益说明" style={styles.box}>
      <Text role="heading" variant="h2">
        栖果会员权益说明
      </Text>
      <ScrollView style={styles.list}>
        {[...benefit, more()].map(({ logo, title, content }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the rows keep their order
          <View key={index} style={styles.row}>
            <Avatar uri={logo} size={px(40)} />
            <View style={styles.words}>
              <Text variant="h3">{title}</Text>
              <Text variant="p2" color="gray400">
                {content}
              </Text>
            </View>
          </View>
        ))}
      </ScrollView>
      <Button title="我知道了" colors={danger} textStyle={styles.ok} onPress={onClose} />
      <Pressable aria-label="关闭" hitSlop={10} onPress={onClose} style={styles.close}>
        <Icon name="x" size={px(16)} color={themeColors.gray300} />
      </Pressable>
    </View>
  </Modal>
);

const more = () => ({
  logo: `${settings.mediaUrl}/production/app/member/more.png`,
  title: '更多增值服务体验',
  content: '用户可免费体验平台后续提供的更多增值功能和服务，包括但不限于活动优先参与权、专属奖励和优惠等',
});

const danger = [themeColors.dangerColor, themeColors.dangerColor];

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: px(12),
    width: px(315),
    maxHeight: px(500),
    padding: px(16),
    borderRadius: px(12),
    backgroundColor: '#fff',
  },
  list: { alignSelf: 'stretch', flexShrink: 1, maxHeight: px(400) },
  row: { flexDirection: 'row', gap: px(12), paddingVertical: px(8) },
  words: { flex: 1, gap: px(2) },
  ok: { color: '#fff' },
  close: { position: 'absolute', top: px(14), right: px(14) },
});
