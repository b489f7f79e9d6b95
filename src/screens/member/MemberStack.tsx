import { featureStack } from '#/components/navigation/featureStack';
import { HeadLeft } from '#/components/navigation/HeadLeft';
import { prefetchRequest } from '#/components/requests/useRequest';
import { getVipMember } from '#/services/requests/member';
import { notByLink } from '#/utils/links';
import { ExportLogScreen } from './centre/ExportLogScreen';
import { MemberCenter } from './centre/MemberCenter';
import { EnvelopeCard } from './envelope/EnvelopeCard';
import { ParentsIndexScreen } from './home/ParentsIndexScreen';
import { RenewScreen } from './RenewScreen';
import { AutoRenewalScreen } from './renewal/AutoRenewalScreen';
import { QuestionnaireScreen } from './renewal/QuestionnaireScreen';
import { getPackage } from './requests/packages';

/** What families can buy: the membership and the live video. */
export const MemberStack = featureStack({
  options: { gestureEnabled: false },
  linkParams: ['utm_source'],
  screens: {
    /** A link to a screen that isn't in this table, such as the points feature's "ParentIndexScreen", opens this one. */
    ParentsIndexScreen: {
      title: '栖果会员',
      screen: () => ParentsIndexScreen,
      prefetch: () => prefetchRequest(getPackage, []),
      options: { headerShown: false },
    },
    RenewScreen: {
      title: '会员续费',
      screen: () => RenewScreen,
      parse: { callBack: notByLink },
      options: { headerTransparent: true },
    },
    MemberCenter: {
      title: '会员中心',
      screen: () => MemberCenter,
      prefetch: () => prefetchRequest(getVipMember, []),
      parse: { callBack: notByLink },
      options: { headerTransparent: true, headerLeft: () => <HeadLeft type="light" /> },
    },
    ReceiveCardScreen: { title: '领取会员', screen: () => EnvelopeCard },
    ExportLogScreen: { title: '照片导出记录', screen: () => ExportLogScreen },
    AutoRenewalScreen: { title: '续费管理', screen: () => AutoRenewalScreen },
    QuestionnaireScreen: { title: '续费管理', screen: () => QuestionnaireScreen, byLink: 'bare' },
  },
});
