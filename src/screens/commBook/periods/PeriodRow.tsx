import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { commBookImages } from '#/assets/images/commBook';
import type { Navigation } from '#/components/navigation/routes';
import { useAction } from '#/components/requests/useAction';
import { Arrow, BackgroundPicture, Pressable, prompt, SwipeRow, Tag, Text, toast } from '#/kit';
import { type CommBookPeriod, deletePeriod, updatePeriodName } from '#/screens/commBook/requests/periods';
import { px, themeColors } from '#/theme';

/** One period; a swipe shows the buttons to rename and delete it. */
export function PeriodRow({ period, place }: { period: CommBookPeriod; place: number }) {
  const { period_id: periodId, name } = period;
  const navigation = useNavigation<Navigation<'CommBookStack'>>();
  const removal = useAction(() => deletePeriod({ periodId }), {
    confirms: { title: '删除提示', content: '删除后在园表现和在家表现都会删除，确认删除吗？' },
    success: '删除成功',
  });
  const renaming = useAction((text: string) => updatePeriodName({ periodId, name: text }), { success: '修改成功' });
  const rename = () =>
    prompt({
      title: '修改名称',
      placeholder: '请输入名称',
      text: name,
      onConfirm(text) {
        if (text) return renaming.run(text);
        toast.middle('请输入名称');
        return false;
      },
    });

  return (
    <View style={styles.place}>
      <SwipeRow
        actions={[
          { text: '修改名称', color: themeColors.warningColor, onPress: rename },
          { text: '删除', onPress: removal.run },
        ]}
      >
        <Pressable
          aria-label={name}
          onPress={() => navigation.navigate('CommBookDetailScreen', { name, periodId })}
          style={styles.row}
        >
          <View style={styles.badge}>
            <BackgroundPicture source={commBookImages.scheduleIcon} />
            <Text variant="p4" color="white">
              {place}
            </Text>
          </View>
          <View style={styles.texts}>
            <Text variant="p1" numberOfLines={2}>
              {name}
            </Text>
            <View style={styles.counts}>
              <Tag text={`在园表现完成 ${period.sch_finish_numb}/${period.sch_total_numb}`} />
              <Tag text={`在家表现完成 ${period.home_finish_numb}/${period.home_total_numb}`} kind="success" />
            </View>
          </View>
          <Arrow />
        </Pressable>
      </SwipeRow>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { marginBottom: px(12), borderRadius: px(12), overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: px(12), padding: px(12), backgroundColor: '#fff' },
  badge: { alignItems: 'center', width: px(32), height: px(32), paddingTop: px(6) },
  texts: { flex: 1, gap: px(8) },
  counts: { flexDirection: 'row', flexWrap: 'wrap', gap: px(6) },
});
