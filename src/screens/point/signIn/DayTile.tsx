import { Image, StyleSheet, View } from 'react-native';
import { pointImages } from '#/assets/images/point';
import { Text } from '#/kit';
import type { SignInDay } from '#/screens/point/requests';
import { MakeUpChip } from '#/screens/point/video/MakeUpChip';
import { px } from '#/theme';

type Props = {
  day: SignInDay;
  /** The day's index in the week, from 0. */
  index: number;
  /** The sign-in for this day is in progress. */
  isSigning: boolean;
};

export function DayTile({ day, index, isSigning }: Props) {
  const isSigned = day.isFinish === 1;
  const name = day.isSignFlow ? '连续签' : `第${index + 1}天`;
  const flower = !isSigned ? pointImages.flowerGray : day.isSignFlow ? pointImages.gift : pointImages.flower;
  return (
    <View role="listitem" aria-label={`${name}${isSigned ? '已签到' : ''}`} style={styles.day}>
      <View style={[styles.tile, isSigned && styles.signed]}>
        <Text variant="p4" color={isSigned ? 'warningText' : 'gray300'}>
          +{day.score}
        </Text>
        <Image source={flower} resizeMode="contain" style={styles.flower} />
      </View>
      {isSigned || isSigning || day.isFuture ? (
        <Text variant="p5" color="gray400" numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      ) : (
        <MakeUpChip signNumb={day.signNumb} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  day: { flex: 1, gap: px(4), alignItems: 'center' },
  tile: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px(2),
    borderRadius: px(8),
    backgroundColor: '#F6F6F6',
  },
  signed: { backgroundColor: '#FFF7E5' },
  flower: { width: px(26), height: px(26) },
  name: { minHeight: px(20), lineHeight: px(20) },
});
