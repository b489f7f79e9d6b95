import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { CheckMark, Pressable, Tag, Text } from '#/kit';
import type { AddressRecord } from '#/screens/common/requests';
import { hairlineWidth, px, themeColors } from '#/theme';

type Props = { address: AddressRecord; isCurrent: boolean; onCheck: () => void; onEdit: () => void };

export function AddressItem({ address, isCurrent, onCheck, onEdit }: Props) {
  const recipient = `${address.name},${address.mobile}`;
  return (
    <View style={styles.item}>
      <Pressable role="radio" aria-label={recipient} aria-checked={isCurrent} onPress={onCheck} style={styles.choice}>
        <CheckMark isChecked={isCurrent} size={px(20)} />
        <View style={styles.texts}>
          <View style={styles.recipient}>
            <Text variant="p1" numberOfLines={2} style={styles.shrink}>
              {recipient}
            </Text>
            {Boolean(address.is_default) && <Tag text="默认" />}
          </View>
          <Text variant="p3" color="gray400">
            {address.full_address}
          </Text>
        </View>
      </Pressable>
      <Pressable aria-label={`编辑${recipient}`} onPress={onEdit} style={styles.edit}>
        <Image source={commonImages.editIcon} style={styles.icon} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  item: {
    flexDirection: 'row',
    marginLeft: px(16),
    borderBottomWidth: hairlineWidth,
    borderColor: themeColors.gray100,
  },
  choice: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: px(12), paddingVertical: px(14) },
  texts: { flex: 1, gap: px(4) },
  recipient: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
  shrink: { flexShrink: 1 },
  edit: { justifyContent: 'center', paddingHorizontal: px(16) },
  icon: { width: px(20), height: px(20) },
});
