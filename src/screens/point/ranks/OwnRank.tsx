import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { push } from '#/components/navigation/navigate';
import type { Navigation } from '#/components/navigation/routes';
import { Avatar, Text } from '#/kit';
import { Flowers } from '#/screens/point/Flowers';
import type { WeekRankRow } from '#/screens/point/requests';
import { reportUMeng } from '#/services/host';
import { px } from '#/theme';
import { encouragement } from './encouragement';

const nobody: WeekRankRow = { rank: 0, name: '', avatar: '', totalScore: 0, diffScore: 0, isSelf: 1 };

/** The rank of the parent's own child in the week, with two buttons to earn more flowers. */
export function OwnRank({ rows }: { rows: readonly WeekRankRow[] }) {
  const navigation = useNavigation<Navigation<'PointStack'>>();
  const own = rows.find(({ isSelf }) => isSelf === 1) ?? nobody;
  const openTasks = () => {
    reportUMeng('babyStar_earnFlowers');
    navigation.navigate('ParentsTaskScreen');
  };
  const invite = () => {
    reportUMeng('babyStar_invite');
    push('FriendsStack', { screen: 'IndexScreen' });
  };
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Avatar uri={own.avatar} size={px(38)} />
        <View style={styles.texts}>
          <Text variant="p1" numberOfLines={1}>
            {own.name}
          </Text>
          <Text variant="p4" color="gray400">
            暂排列第{' '}
            <Text variant="p4" color="warningText">
              {own.rank}
            </Text>{' '}
            名，{encouragement(own, rows[9])}
          </Text>
        </View>
        <Flowers count={own.totalScore} />
      </View>
      <View style={styles.buttons}>
        <Button title="赚更多小红花" {...buttonStyle} onPress={openTasks} />
        <Button title="邀请亲友助力" {...buttonStyle} onPress={invite} />
      </View>
    </View>
  );
}

const buttonStyle = { width: px(120), height: px(32), textStyle: { fontSize: px(14), color: '#333' } };

const styles = StyleSheet.create({
  card: { gap: px(14), padding: px(12), borderRadius: px(12), backgroundColor: '#fff9ea' },
  row: { flexDirection: 'row', alignItems: 'center', gap: px(10) },
  texts: { flex: 1, gap: px(2) },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly' },
});
