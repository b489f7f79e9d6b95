import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { ImagePreview } from '#/components/media/ImagePreview';
import { push } from '#/components/navigation/navigate';
import { Avatar, Picture, Pressable, Text } from '#/kit';
import type { AttendanceRecord, Role } from '#/screens/attendance/requests/types';
import { isUser, userStore } from '#/store/userStore';
import { px, readableColor, themeColors, unitWidth } from '#/theme';
import { checkInSourceFilter } from '#/utils/codeTables';
import { imageThumbnail } from '#/utils/thumbnails';

type Props = {
  item: AttendanceRecord;
  /** Whether the list shows staff or children; undefined in a person's own calendar. */
  type?: Role;
  /** The list's day. */
  currDateText?: string;
};

/** One punch: who, when and how. In a list, a tap on the person opens their calendar. */
export function PunchRecordItem({ item, type, currDateText }: Props) {
  const { userId, name, temperature } = item;
  const isOwn = userStore(isUser(userId)) && type === 1; // a child can have the same id
  if (item.status === 4 || !item.signTime) return null;
  const openCalendar = () =>
    push('AttendanceStack', {
      screen: 'PersonalDetailsScreen',
      params: { userId, userType: type, date: currDateText, name },
    });

  return (
    <View style={styles.punch}>
      <Pressable disabled={!type || isOwn} onPress={openCalendar} style={styles.person}>
        <Avatar uri={item.avatar} size={px(36)} fallback={commonImages.babyHeaderIcon} />
        <Text variant="p1" numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text variant="p4" color="gray300" numberOfLines={1} style={styles.className}>
          {[item.gradeName, item.className].filter(Boolean).join(' ')}
        </Text>
      </Pressable>
      <View style={styles.details}>
        <View style={styles.facts}>
          <Text variant="p3" color="gray300">
            {item.signTime}
          </Text>
          {!type && item.accessSign === 1 && <Mark text="入" color={themeColors.primary200} />}
          {!type && item.accessSign === 0 && <Mark text="离" color="#FF8965" />}
          {item.attendanceType === 3 && <Mark text="点" color="#73C5FF" />}
          {Boolean(temperature) && (
            <Text variant="p3" style={{ color: isNormal(Number(temperature)) ? themeColors.accentText : '#FF6C6C' }}>
              {temperature} ℃
            </Text>
          )}
          {Boolean(item.isDisinfect) && (
            <Text variant="p5" style={styles.disinfected}>
              已消毒
            </Text>
          )}
        </View>
        {item.signCapture?.length > 0 && <Photos urls={item.signCapture} />}
        <Text variant="p4" color="gray300">
          {checkInSourceFilter(item.attendanceType, item.machineType)}
        </Text>
      </View>
    </View>
  );
}

const isNormal = (temperature: number) => temperature >= 35.3 && temperature <= 37.2;

const Mark = ({ text, color }: { text: string; color: string }) => (
  <View style={[styles.mark, { backgroundColor: readableColor(color) }]}>
    <Text variant="p5" color="white">
      {text}
    </Text>
  </View>
);

function Photos({ urls }: { urls: string[] }) {
  const show = (currentIndex: number) => () =>
    ImagePreview.show({ images: urls.map((url) => ({ url })), currentIndex, download: true });
  return (
    <View style={styles.photos}>
      {urls.map((url, index) => (
        <Pressable key={url} aria-label={`打卡照片${index + 1}`} onPress={show(index)}>
          <Picture uri={imageThumbnail(url, 400, 400)} width={PHOTO} height={PHOTO} radius={px(8)} />
        </Pressable>
      ))}
    </View>
  );
}

const PHOTO = 200 * unitWidth;

const styles = StyleSheet.create({
  punch: { gap: px(6), paddingVertical: px(10) },
  person: { flexDirection: 'row', alignItems: 'center', gap: px(10) },
  name: { maxWidth: '80%' }, // the class is cut off before one child is taken for another
  className: { flexShrink: 1 },
  // Aligned with the name, to the right of the avatar.
  details: { gap: px(6), paddingLeft: px(46) },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: px(8) },
  mark: { width: px(18), height: px(18), alignItems: 'center', justifyContent: 'center', borderRadius: px(9) },
  disinfected: {
    paddingHorizontal: px(4),
    borderWidth: 1,
    borderColor: themeColors.primary200,
    borderRadius: px(3),
    color: themeColors.accentText,
  },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: px(8) },
});
