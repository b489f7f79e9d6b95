import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { useRequest } from '#/components/requests/useRequest';
import { Icon, Pressable, Text } from '#/kit';
import { totalPoint } from '#/screens/point/requests';
import { px } from '#/theme';

/** How many flowers the user has, with a button that opens the records. */
export function FlowerTotal({ onOpen }: { onOpen?: () => void }) {
  const navigation = useNavigation<Navigation<'PointStack'>>();
  const total = useRequest(totalPoint, []).data;
  const open = () => {
    onOpen?.();
    navigation.navigate('PointRecordScreen');
  };
  return (
    <View style={styles.row}>
      <View role="group" aria-label="我的小红花">
        <Text variant="d0" style={styles.total}>
          {total?.totalPointUser ?? '--'}
        </Text>
        <Text variant="p3" color="gray400">
          我的小红花
        </Text>
      </View>
      <Pressable aria-label="小红花明细" hitSlop={30} onPress={open} style={styles.button}>
        <Icon name="caret-right" size={px(14)} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(12), paddingHorizontal: px(8) },
  total: { fontSize: px(34), lineHeight: px(44) },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: px(24),
    height: px(24),
    borderRadius: px(12),
    backgroundColor: '#fff',
  },
});
