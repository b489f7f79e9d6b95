import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { UpLoadImgHW } from '#/components/media/upload/UpLoadImgHW';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { useRecordForm } from '#/components/requests/useRecordForm';
import {
  Avatar,
  Button,
  FormItem,
  KeyboardScrollView,
  ListRow,
  ListSection,
  pickDate,
  Switch,
  Text,
  toast,
} from '#/kit';
import { postCheckIn } from '#/screens/attendance/requests/checkIn';
import type { Role, SlotPerson } from '#/screens/attendance/requests/types';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { isInWindow, type Window } from './callTime';
import type { Kind } from './slots';
import { wordsOf } from './words';

type CalledPeople = { checkUserRole: Role; timeSlotNum: number } & ({ checkUserId: Id } | { checkUserIds: Id[] });

/** `userInfo` is set if only one person is called: a photo can be added then. */
type Params = {
  checkInType: Kind;
  curDate: string;
  /** The slot's time. */
  curTime: string;
  curPeriodScope: Window;
  requestParams: CalledPeople;
  userInfo: Pick<SlotPerson, 'userId' | 'name' | 'avatar' | 'className'>;
  /** Called after the roll call. */
  callback: () => void;
};

/** Where staff submit the roll call of one or several people for a slot. */
export function SubmitRollCallScreen({ route }: ScreenProps<'AttendanceStack', Params>) {
  const {
    checkInType = 1,
    curDate = '',
    curTime = '',
    curPeriodScope = ['', ''],
    requestParams,
    userInfo,
    callback,
  } = route.params ?? {};
  const { shift, sign } = wordsOf[checkInType];
  const [isUploading, setIsUploading] = useState(false);

  const { form, change, submit, isBusy } = useRecordForm({
    empty: { time: `${curTime}:00`, photos: [] as { url: string }[], isPush: false },
    check: () => (isUploading ? '图片还在上传，请稍候' : undefined),
    async save({ time, photos: [photo], isPush }) {
      if (!requestParams) return false;
      const call = {
        ...requestParams,
        checkTime: `${curDate} ${time}`,
        isPush,
        ...(photo && { checkPhoto: photo.url, photoSource: 2 as const }),
      };
      return 'checkUserIds' in call ? postCheckIn('batch', call) : postCheckIn('single', call);
    },
    unsaved: '点名尚未提交',
    isUploading,
    success: '操作成功！',
    next: callback,
    closes: true,
    creates: false, // idempotent: a person who has a punch gets no second one
  });

  const chooseTime = async () => {
    const value = dayjs(`${curDate} ${form.time}`).toDate();
    const picked = await pickDate({ title: '选择时间', mode: 'time', value });
    if (!picked) return;
    const time = dayjs(picked).format('HH:mm:00');
    if (isInWindow(curDate, time, curPeriodScope)) change({ time });
    else toast.bottom(`签到时间需在${curPeriodScope.join('-')}`);
  };

  return (
    <Container backgroundColor={themeColors.gray50}>
      <KeyboardScrollView>
        {userInfo && (
          <View style={styles.person}>
            <Avatar uri={userInfo.avatar} size={px(60)} fallback={commonImages.babyHeaderIcon} />
            <Text variant="h2">{userInfo.name}</Text>
            {userInfo.className && (
              <Text variant="p3" color="gray300">
                {userInfo.className}
              </Text>
            )}
          </View>
        )}
        <ListSection>
          <ListRow title={`${shift}时间`} value={`${curDate} ${curTime}`} />
          <ListRow title={`${sign}时间`} value={form.time} onPress={chooseTime} />
          {userInfo && (
            <FormItem title="签到拍照" isStacked>
              <UpLoadImgHW
                module="attendance"
                maxCount={1}
                pickerOptions={{ maxSelectedAssets: 1 }}
                imageArr={form.photos}
                changeHandle={(photos) => change({ photos })}
                delImg={() => change({ photos: [] })}
                onUploading={setIsUploading}
              />
            </FormItem>
          )}
          <ListRow
            title="是否推送考勤信息"
            right={<Switch value={form.isPush} onChange={(isPush) => change({ isPush })} />}
          />
        </ListSection>
      </KeyboardScrollView>
      <BottomBar>
        <Button
          size="large"
          title={isBusy ? '加载中...' : '确认点名/补签'}
          loading={isBusy}
          disabled={!requestParams}
          onPress={submit}
        />
      </BottomBar>
    </Container>
  );
}

const styles = StyleSheet.create({
  person: { alignItems: 'center', gap: px(6), paddingTop: px(24), paddingBottom: px(12) },
});
