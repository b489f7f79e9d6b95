import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { Button } from '#/kit';
import { useReview } from '#/screens/notice/useReview';
import { onBackPressed } from '#/services/host';
import type { Id } from '#/services/serviceAddresses';
import { hairlineWidth, px, themeColors } from '#/theme';

/** Decides on the one notice that is shown. */
export function ReviewButtons({ noticeId }: { noticeId: Id }) {
  const navigation = useNavigation<Navigation<'NoticeStack'>>();
  const review = useReview({ close: () => onBackPressed(navigation), closeAfter: 1000 });
  return (
    <View style={styles.bar}>
      <Button
        type="secondary"
        title="不通过"
        width={120}
        loading={review.isBusy}
        onPress={() => review.reject([noticeId])}
      />
      <Button
        title="通过"
        width={120}
        loading={review.isBusy}
        onPress={() => review.pass([noticeId], '确定审核通过该条通知？')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: px(24),
    paddingVertical: px(10),
    borderTopWidth: hairlineWidth,
    borderColor: themeColors.gray100,
  },
});
