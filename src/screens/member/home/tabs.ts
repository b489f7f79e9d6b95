import type { VipMemberInfo } from '#/services/requests/member';
import { getMemberStatus } from '#/utils/dates';

/** As long as the benefits haven't been read, nobody knows how many there are. */
type Count = number | undefined;

/** When the user's services end. */
export type KnownMember = Pick<VipMemberInfo, 'serviceEndDate' | 'babyOnlineSvcEndDate'>;

type Tab = {
  key: string;
  title: string;
  /** Said below the title while another tab is open. */
  tip: (benefits: Count) => string;
  color: string;
  /** Its picture is dark. */
  isDark?: boolean;
  icon: 'vipIcon1' | 'vipIcon2' | 'vipIcon3';
  background: 'bgIcon1' | 'bgIcon2' | 'bgIcon3';
  decoration: 'bgIcon1Icon' | 'bgIcon2Icon' | 'bgIcon3Icon';
  /** "" where it was never bought; nothing where it isn't said. */
  endDate?: (member: KnownMember) => string;
  /** Said to those who have never bought it. */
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

/** Until when the user has what a tab sells, or why to buy it: nobody is offered what they may have already. */
export function statusLine({ endDate, offer }: Tab, member: KnownMember | undefined, benefits: Count) {
  if (endDate && !member) return '';
  const end = member && endDate?.(member);
  return end ? getMemberStatus(end) : offer(benefits);
}
