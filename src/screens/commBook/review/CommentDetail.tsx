import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { PictureGrid } from '#/components/media/upload/PictureGrid';
import type { Navigation } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Title } from '#/components/page/Title';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { Button, Card, Empty, ScrollView, Text } from '#/kit';
import { AT_HOME, IN_SCHOOL, textHeading } from '#/screens/commBook/kinds';
import {
  batchSend,
  type CommBookRecord,
  getCommentDetail,
  remindParentFill,
} from '#/screens/commBook/requests/reviews';
import { Analytics } from '#/services/analytics/Analytics';
import type { Id } from '#/services/serviceAddresses';
import { isStaff, userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';
import { CheckList } from './CheckList';
import { useReadReport } from './useReadReport';

type Props = { periodId: Id; studentId: Id; studentName: string; behaveType: number };

/** One review, read-only, with the buttons that its reader may use. */
export function CommentDetail(props: Props) {
  const { periodId, studentId, behaveType } = props;
  const reviews = useRequest(getCommentDetail, [{ periodId, studentId, behaveType }]);
  const trackView = useEffectEvent(() =>
    Analytics.track(behaveType === AT_HOME ? 'contactbook_homePerformance_view' : 'contactbook_schoolPerformance_view'),
  );
  useEffect(() => trackView(), []);
  useReadReport(periodId);

  return (
    <Loaded request={reviews}>
      {([review]) => (review ? <Review {...props} review={review} /> : <Empty emptyText="点评不存在" />)}
    </Loaded>
  );
}

function Review({ periodId, studentId, studentName, behaveType, review }: Props & { review: CommBookRecord }) {
  const { behave_list, content, imgs, is_review, status } = review;
  const navigation = useNavigation<Navigation<'CommBookStack'>>();
  const isOfStaff = userStore(isStaff);
  const isAuthor = behaveType === (isOfStaff ? IN_SCHOOL : AT_HOME);
  const openForm = (isEdit: boolean) =>
    navigation.navigate('CommentEditScreen', {
      periodId,
      studentId,
      studentName,
      isEdit,
      initialPage: isOfStaff ? 0 : 1,
    });
  const sending = useAction(() => batchSend({ periodId, studentIds: [studentId] }), { success: '发送成功' });

  return (
    <>
      <ScrollView style={styles.page}>
        {behave_list.length > 0 && <CheckList list={behave_list} />}
        <Title name={textHeading(behaveType)} />
        <Card style={styles.card}>
          {content ? (
            <>
              <Text variant="p1">{content}</Text>
              {imgs.length > 0 && <PictureGrid photos={imgs} />}
            </>
          ) : (
            <EmptyReview
              periodId={periodId}
              studentId={studentId}
              behaveType={behaveType}
              isOfStaff={isOfStaff}
              onWrite={() => openForm(false)}
            />
          )}
        </Card>
      </ScrollView>
      {isAuthor && Number(is_review) === 1 && (
        <BottomBar>
          <Button size="large" type="secondary" title="修改" onPress={() => openForm(true)} />
          {isOfStaff && Number(status) === 1 && (
            <Button size="large" title="发送" loading={sending.isBusy} onPress={() => sending.run()} />
          )}
        </BottomBar>
      )}
    </>
  );
}

type EmptyReviewProps = Pick<Props, 'periodId' | 'studentId' | 'behaveType'> & {
  isOfStaff: boolean;
  onWrite: () => void;
};

/** Shown if the review has no text. If it is about home, staff can remind the family, and parents can start writing. */
function EmptyReview({ periodId, studentId, behaveType, isOfStaff, onWrite }: EmptyReviewProps) {
  const reminder = useAction(() => remindParentFill({ periodId, studentId }), { success: '提醒成功' });
  const isAtHome = behaveType === AT_HOME;
  return (
    <View style={styles.unwritten}>
      <Empty
        customImg={<Image source={commonImages.emptyIcon} style={styles.picture} />}
        emptyText={`${isAtHome ? '家长' : '老师'}暂未填写`}
      />
      {isAtHome && isOfStaff && (
        <Button title="提醒家长填写" loading={reminder.isBusy} onPress={() => reminder.run()} />
      )}
      {isAtHome && !isOfStaff && <Button title="去填写" onPress={onWrite} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeColors.gray50 },
  card: { gap: px(16), margin: px(12), marginTop: 0 },
  unwritten: { alignItems: 'center', gap: px(16) },
  picture: { width: px(80), height: px(80) },
});
