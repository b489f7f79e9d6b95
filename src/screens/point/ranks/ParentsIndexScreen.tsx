import { useHeaderHeight } from '@react-navigation/elements';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pointImages } from '#/assets/images/point';
import { useFadingHeader } from '#/components/navigation/useFadingHeader';
import { useFocusTime } from '#/components/navigation/usePageTime';
import { Container } from '#/components/page/Container';
import { EdgeView } from '#/components/page/EdgeView';
import { Loaded } from '#/components/requests/Loaded';
import { useFlowerUpdates } from '#/components/requests/useFlowerUpdates';
import { useRequest } from '#/components/requests/useRequest';
import { BackgroundPicture, ScrollView } from '#/kit';
import { getTasks, weekRank } from '#/screens/point/requests';
import { BoostBanner } from '#/screens/point/video/BoostBanner';
import { reportUMeng } from '#/services/host';
import { px, themeColors } from '#/theme';
import { OwnRank } from './OwnRank';
import { COVERED_HEIGHT, Podium } from './Podium';
import { RankRow } from './RankRow';
import { RankRules } from './RankRules';
import { type Week, WeekMenu } from './WeekMenu';

/** The children with the most flowers of a week, and the rank of the parent's own child. */
export function ParentsIndexScreen() {
  useFlowerUpdates();
  useEffect(() => reportUMeng('babyStar_index'), []);
  useFocusTime('babyStar_Pageleave');
  const [week, setWeek] = useState<Week>(0);
  const ranking = useRequest(weekRank, [{ week }]);
  const boost = useRequest(getTasks, []).data?.find(({ taskId }) => taskId === 'video_award_rank');
  const paddingTop = useHeaderHeight();

  return (
    <Container>
      <ScrollView
        onScroll={useFadingHeader({ distance: 100 })}
        scrollEventThrottle={16}
        contentContainerStyle={styles.page}
      >
        <View style={[styles.top, { paddingTop }]}>
          <BackgroundPicture source={pointImages.header} />
          <View style={styles.line}>
            <RankRules />
            <WeekMenu week={week} onChoose={setWeek} />
          </View>
          <Podium leaders={ranking.data?.slice(0, 3) ?? []} />
        </View>
        <View style={styles.card}>
          <Loaded request={ranking} isSmall>
            {(rows) => (
              <>
                <OwnRank rows={rows} />
                {rows.slice(3, 10).map((row, index) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: the index identifies a row, since two rows may share a rank
                  <RankRow key={index} {...row} isBelowPodium />
                ))}
              </>
            )}
          </Loaded>
        </View>
      </ScrollView>
      {week === 0 && boost?.isFinish === 0 && (
        <EdgeView style={styles.foot}>
          <BoostBanner {...boost} />
        </EdgeView>
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  top: { minHeight: px(320), justifyContent: 'space-between' },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: px(14) },
  card: {
    flexGrow: 1,
    minHeight: px(260),
    marginTop: -COVERED_HEIGHT,
    padding: px(14),
    borderTopLeftRadius: px(20),
    borderTopRightRadius: px(20),
    backgroundColor: '#fff',
  },
  foot: { backgroundColor: themeColors.gray50 },
});
