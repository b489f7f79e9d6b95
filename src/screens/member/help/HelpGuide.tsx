import { StyleSheet, View } from 'react-native';
import { useRequest } from '#/components/requests/useRequest';
import { Picture, Pressable, Text } from '#/kit';
import { type GirdEntry, getGirds } from '#/screens/discover/requests';
import { Analytics } from '#/services/analytics/Analytics';
import { launch } from '#/services/host';
import { px, unitWidth } from '#/theme';
import { keysOf } from '#/utils/keysOf';
import { HelpCentre } from './HelpCentre';

type Props = {
  /** 1 on the purchase page, 2 in the member centre. */
  sourceType: number;
  /** Hides the help centre: only the activities are shown. */
  hideQa: boolean;
};

/** Activities for members, and the help centre. */
export function HelpGuide({ sourceType, hideQa }: Props) {
  const activities = useRequest(getGirds, [{ position: 5, girdType: 1 }]).data ?? [];
  const keys = keysOf(activities.map(({ link }) => link));
  const open = ({ title, link }: GirdEntry) => {
    Analytics.track('vip_openpage_activity_click', { title });
    launch(link);
  };
  const heading = { fontSize: sourceType === 1 ? 16 : 20, lineHeight: 28 };
  return (
    <View style={styles.guide}>
      {activities.length > 0 && (
        <View style={styles.section}>
          <Text role="heading" fontWeight="bold" style={heading}>
            热门活动
          </Text>
          <View style={styles.tiles}>
            {activities.map((activity, index) => (
              <Pressable key={keys[index]} role="link" aria-label={activity.title} onPress={() => open(activity)}>
                <Picture uri={activity.img} width={310 * unitWidth} height={170 * unitWidth} radius={px(8)} />
              </Pressable>
            ))}
          </View>
        </View>
      )}
      {!hideQa && (
        <View style={styles.section}>
          <Text role="heading" fontWeight="bold" style={heading}>
            帮助中心
          </Text>
          <HelpCentre sourceType={sourceType} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  guide: { gap: px(24) },
  section: { gap: px(12) },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: px(12) },
});
