import { Image, StyleSheet, View } from 'react-native';
import { memberImages } from '#/assets/images/member';
import { red } from '#/components/offers/colors';
import { Loaded } from '#/components/requests/Loaded';
import { Pressable, ScrollView, Text } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import { launch } from '#/services/host';
import { webUrl } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { subtractPrices } from '#/utils/money';
import { LimitedFreeGiftsSection } from './LimitedFreeGiftsSection';
import { PackageCard } from './PackageCard';
import { PayItem } from './PayItem';
import type { PackageChoice } from './usePackageChoice';

/** Chooses a membership and how it is paid; `PayButton` sells it. */
export function PriceCard({ choice }: { choice: PackageChoice }) {
  const { packages, coupons, offered, current, payMethod, choose, choosePayAway } = choice;
  // Optional: the packages can be bought even if the gifts haven't loaded.
  const { activityLabel = '', activity = [] } = choice.gifts.data ?? {};
  const gifts = current ? activity.filter(({ packName }) => packName?.includes(current.name)) : [];
  return (
    <View style={styles.card}>
      <Text role="heading" variant="h2">
        选择套餐
      </Text>
      <View style={styles.offer}>
        <Loaded request={packages} isSmall>
          {() => (
            <Loaded request={coupons} isSmall>
              {() => (
                <ScrollView
                  horizontal
                  showsHorizontalScrollIndicator={false}
                  role="radiogroup"
                  contentContainerStyle={[styles.packages, offered.length <= 3 && styles.few]}
                >
                  {offered.map((one) => (
                    <PackageCard
                      key={one.packageId}
                      offered={one}
                      isChosen={one === current}
                      hasGifts={one === current && gifts.length > 0}
                      onPress={() => choose(one.packageId)}
                    />
                  ))}
                </ScrollView>
              )}
            </Loaded>
          )}
        </Loaded>
      </View>
      {gifts.length > 0 && <LimitedFreeGiftsSection title={activityLabel} gifts={gifts} />}
      {current?.isAutoRenew === 1 && <RenewalNote price={current.renewalPrice} />}
      <PayItem curPayAway={payMethod} curCombo={current ?? { isAutoRenew: 1 }} choosePayAway={choosePayAway} />
    </View>
  );
}

function RenewalNote({ price }: { price: number }) {
  const explain = () => {
    launch(webUrl`/content/renewalServiceoInstructions`);
    Analytics.track('vip_openpage_renewInst_click');
  };
  return (
    <Pressable onPress={explain} style={styles.note}>
      <Text variant="p2" color="gray400" style={styles.words}>
        每期<Text style={styles.marked}>自动续费</Text>
        {subtractPrices(price, 0)}元,可随时取消;优惠仅限1次
      </Text>
      <Image source={memberImages.questionCircleIcon} style={styles.help} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: px(12) },
  // Keeps the content below in its place when the packages load.
  offer: { minHeight: px(136) },
  packages: { flexGrow: 1, gap: px(10), paddingTop: px(10), paddingBottom: px(8) },
  few: { justifyContent: 'center' },
  note: { flexDirection: 'row', alignItems: 'center', gap: px(4), minHeight: px(32) },
  marked: { color: red },
  words: { flexShrink: 1 },
  help: { width: px(16), height: px(16) },
});
