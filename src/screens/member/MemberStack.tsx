import { featureStack } from '#/components/navigation/featureStack';
import { notBuilt } from '#/components/navigation/notBuilt';
import type { Id } from '#/services/serviceAddresses';
import { notByLink } from '#/utils/links';
import { ParentsIndexScreen } from './home/ParentsIndexScreen';
import { RenewScreen } from './RenewScreen';

/** What families can buy: the membership and the live video. */
export const MemberStack = featureStack({
  options: { gestureEnabled: false },
  isPrivate: true,
  linkParams: ['utm_source'],
  screens: {
    /** What a link names that isn't here, such as the points' "ParentIndexScreen", opens this one. */
    ParentsIndexScreen: { title: '栖果会员', screen: () => ParentsIndexScreen, options: { headerShown: false } },
    RenewScreen: {
      title: '会员续费',
      screen: () => RenewScreen,
      parse: { callBack: notByLink },
      options: { headerTransparent: true },
    },
    /** `pageSource` 'flowerTaskPage' makes the visit a task. */
    MemberCenter: {
      title: '会员中心',
      screen: notBuilt<{ utm_source: string; callBack: () => void; pageSource: string }>,
      parse: { callBack: notByLink },
    },
    ReceiveCardScreen: { title: '领取会员', screen: notBuilt<{ cardId: Id }> },
    ExportLogScreen: { title: '照片导出记录', screen: notBuilt },
    AutoRenewalScreen: { title: '续费管理', screen: notBuilt },
    QuestionnaireScreen: { title: '续费管理', screen: notBuilt<{ link: string; title: string }> },
  },
});
