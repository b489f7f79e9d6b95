import { StyleSheet, View } from 'react-native';
import { Avatar, Button, Text } from '#/kit';
import type { VipBenefit } from '#/screens/member/requests/benefits';
import { Analytics } from '#/services/analytics/Analytics';
import type { VipMemberInfo } from '#/services/requests/member';
import { px } from '#/theme';
import { benefitExtras } from './benefitExtras';
import { openFlowerTasks } from './ProfileCard';

type Props = { benefit: VipBenefit; member?: VipMemberInfo };

/** One benefit. Words in its title decide what else is shown, such as buttons. */
export function BenefitRow({ benefit: { title, content, logo }, member }: Props) {
  const speedUp = () => {
    Analytics.track('vip_center_morepoints_claim_click');
    openFlowerTasks();
  };
  return (
    <View style={styles.benefit}>
      <View style={styles.row}>
        {logo !== '' && <Avatar uri={logo} size={40} />}
        <View style={styles.words}>
          <Text variant="h2">{title}</Text>
          <Text variant="p2" color="gray400">
            {content}
          </Text>
        </View>
        {title.includes('加速') && <Button size="small" title="去领取" onPress={speedUp} />}
      </View>
      {Object.entries(benefitExtras).map(
        ([word, Extra]) => title.includes(word) && <Extra key={word} member={member} />,
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  benefit: { gap: px(12) },
  row: { flexDirection: 'row', alignItems: 'center', gap: px(12) },
  words: { flex: 1, gap: px(2) },
});
