import type { VipMemberInfo } from '#/services/requests/member';
import { getMemberStatus } from '#/utils/dates';

/** The number of benefits; undefined until they have loaded. */
type Count = number | undefined;

/** When the user's services end. */
export type KnownMember = Pick<VipMemberInfo, 'serviceEndDate' | 'babyOnlineSvcEndDate'>;

type Tab = {
  key: string;
  title: string;
  /** Shown below the title while another tab is open. */
  tip: (benefits: Count) => string;
  color: string;
  /** The background picture is dark. */
  isDark?: boolean;
  icon: 'vipIcon1' | 'vipIcon2' | 'vipIcon3';
  background: 'bgIcon1' | 'bgIcon2' | 'bgIcon3';
  decoration: 'bgIcon1Icon' | 'bgIcon2Icon' | 'bgIcon3Icon';
  /** Returns "" if the service was never bought. Left out by a tab that shows no end date. */
  endDate?: (member: KnownMember) => string;
  /** Shown to users who have never bought the service. */
  offer: (benefits: Count) => string;
};

/** What is sold, one tab for each. */
export const tabs: readonly Tab[] = [
  {
    key: 'keys1',
    title: '栖果会员',
    tip: (benefits) => `享${benefits ?? '--'}+特权`,
    color: '#E1A33C',
    icon: 'vipIcon1',
    background: 'bgIcon1',
    decoration: 'bgIcon1Icon',
    endDate: ({ serviceEndDate }) => serviceEndDate,
    offer: (benefits) => `开通栖果会员，尊享${benefits ?? '--'}+特权`,
  },
  {
    key: 'keys2',
    title: '宝贝在线',
    tip: () => '监控实时看娃',
    color: '#A074ED',
    icon: 'vipIcon2',
    background: 'bgIcon2',
    decoration: 'bgIcon2Icon',
    endDate: ({ babyOnlineSvcEndDate }) => babyOnlineSvcEndDate,
    offer: () => '开通宝贝在线, 监控实时看娃',
  },
  {
    key: 'keys3',
    title: '联合会员',
    tip: () => '栖果特权+实时看娃',
    color: '#F5B464',
    isDark: true,
    icon: 'vipIcon3',
    background: 'bgIcon3',
    decoration: 'bgIcon3Icon',
    offer: (benefits) => `联合会员尊享${benefits ?? '--'}大特权+监控实时看娃`,
  },
];

/**
 * Says when the user's service ends, or advertises it. Empty while the member's data is loading: the user may have the service.
 */
export function statusLine({ endDate, offer }: Tab, member: KnownMember | undefined, benefits: Count) {
  if (endDate && !member) return '';
  const end = member && endDate?.(member);
  return end ? getMemberStatus(end) : offer(benefits);
}
