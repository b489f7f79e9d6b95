type Paragraph = {
  /** The start of the paragraph, in bold. */
  head?: string;
  /** Every second part is highlighted. */
  parts: string[];
};

type Question = {
  question: string;
  /** For analytics. */
  shortQuestion: string;
  answer: Paragraph[];
};

export const questions: readonly Question[] = [
  {
    question: '如何取消会员自动续费？',
    shortQuestion: '取消自动续费',
    answer: [
      {
        parts: [
          '进入“栖果宝贝APP”→点击底部导航栏“我的”→“栖果会员”→会员中心，滑到最下方→“管理自动续费”，按照页面提示操作即可取消订阅自动续费。',
        ],
      },
      { head: '温馨提示:', parts: ['取消自动续费后,不影响您当月已生效的会员权益'] },
    ],
  },
  {
    question: '叠加购买的会员时间如何计算?',
    shortQuestion: '会员时间计算',
    answer: [
      {
        parts: [
          '平台支持订阅续费会员和单月/季/年会员同时开通,且购买',
          '同类会员',
          '后,系统会',
          '自动延续会员时长',
          '。',
        ],
      },
      { head: '1)多次购买非连续订阅会员', parts: [':线生效的订单,权益先消耗;'] },
      {
        head: '2)开通自动续费会员期间,未取消自动订阅的情况下,再次充值非连续会员',
        parts: [':先消耗自动续费会员,再消耗非自动续费会员;'],
      },
    ],
  },
  {
    question: '栖果会员开通后是否可以退款?',
    shortQuestion: '开通后退款',
    answer: [
      {
        parts: [
          '支付宝、微信支付的会员订单可在“查看购买记录”中查看退款资格并申请。 礼品卡以及已领取外部权益的联合会员订单不支持退款，具体退款金额和结果以退款页面展示为准。',
        ],
      },
    ],
  },
];
