import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pointImages } from '#/assets/images/point';
import { Loaded } from '#/components/requests/Loaded';
import type { RequestState } from '#/components/requests/useRequest';
import { BackgroundPicture, Icon, Pressable, Text } from '#/kit';
import { RulesDialog } from '#/screens/point/RulesDialog';
import type { SignInDay } from '#/screens/point/requests';
import { webUrl } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { DayTile } from './DayTile';
import { ReminderSwitch } from './ReminderSwitch';

type Props = {
  week: RequestState<SignInDay[]>;
  /** The sign-in for today has failed. */
  isMissed: boolean;
};

/** The week's sign-ins, day by day. */
export function WeekSignIn({ week, isMissed }: Props) {
  const [hasRules, setHasRules] = useState(false);
  return (
    <View style={styles.card}>
      <BackgroundPicture source={pointImages.cardBg} />
      <View style={styles.head}>
        <Text variant="h2" role="heading">
          签到攒小红花
        </Text>
        <Pressable aria-label="签到规则" hitSlop={30} onPress={() => setHasRules(true)}>
          <Icon name="question" size={px(16)} />
        </Pressable>
        <ReminderSwitch />
      </View>
      <View style={styles.days}>
        <Loaded request={week} isSmall>
          {(days) =>
            days.map((day, index) => (
              <DayTile key={day.signNumb ?? index} day={day} index={index} isSigning={day.isToday === 1 && !isMissed} />
            ))
          }
        </Loaded>
      </View>
      <RulesDialog
        isOpen={hasRules}
        onClose={() => setHasRules(false)}
        title="签到规则"
        picture={pointImages.modalBg2}
        link={webUrl`/content/singInRules`}
        height={px(315)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: px(150), padding: px(10), gap: px(8) },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(6), height: px(28) },
  days: { flexGrow: 1, flexDirection: 'row', gap: px(4) },
});
