/*
 * Builds the contract for the camera service as HTML, either as a blank preview or with an order's
 * data. Both variants share the beginning, the price table, the service terms and the obligations,
 * and differ in the values and the frame. `isFree` selects the terms on who pays, and must be the
 * same for preview and contract if the school is to sign what it has read. Prices come in fen and
 * are shown in yuan.
 */
import type { ContractSimple } from '#/screens/contract/requests';
import { settings } from '#/settings';
import { brandName } from '#/utils/build';
import { dayOf } from '#/utils/dates';
import { type Html, html } from '#/utils/html';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { moneyToChinese } from '#/utils/moneyToChinese';
import { platformTime } from '#/utils/platformTime';
import { previewFrame, printFrame, signature, signatureLines } from './contractFrames';

/** The data of an order, and the URL of the school's signature once there is one. */
export type ContractData = Partial<ContractSimple> & { signImg?: string };

const partyB = settings.contractPartyB;
/**
 * Made with `html` so that the entities stay spaces; in a plain string they would be escaped and
 * shown as text.
 */
const blank = html`<u>&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;</u>`;

/**
 * A preview of the contract for the school's camera package, before there is an order. `isFree`: parents pay online, and the
 * school gets what is left.
 */
export function getViewHtml(isFree = false) {
  // One continuous text, whereas the printed contract is split after the service terms into two
  // pages.
  const text = html`${beginning(blank, blank)}
${priceTable({
  priceTitle: '单价',
  price: '__元/__路NVR',
  time: '__年',
  amount: '__',
  total: '____',
  inWords: '人民币：____（大写：）_____',
})}
${service(isFree)}${obligations('___')}`;
  const { companyName, officeAddress, representative, receivingBank, bankAccount, officePhone } = partyB;
  return previewFrame(text, [
    signatureLines([
      ['甲方:', '_____'],
      ['地址:', '_____'],
      ['代表:', '_____'],
      ['收款银行:', '_____'],
      ['账号:', '_____'],
      ['电话:', '_____'],
      ['日期:', '__年__月__日'],
    ]),
    signatureLines([
      ['乙方：', `${companyName}（盖章）`],
      ['地址：', officeAddress],
      ['代表：', representative],
      ['收款银行：', receivingBank],
      ['帐号：', bankAccount],
      ['电话：', officePhone],
      ['日期：', '__年__月__日'],
    ]),
  ]);
}

/** The contract for the service, with the data of its order. */
export function getHtml(data: ContractData, isFree = false) {
  // A missing amount comes out as 0, so an empty contract reads 零元整. With 200_000 fen this is
  // 2000.00, written out as 贰仟元整.
  const amount = convertPriceFromCentToYuan(data.amount);
  // Read once for both parties, so their dates can't differ even if the contract is built around
  // midnight.
  const today = dayOf(platformTime()) ?? '';
  // The table has a single service, so its amount is also the total. For a price of 100_000 fen
  // and a count of 16 the cell reads 1000.00元/16路NVR. The `?? ''` keeps "undefined" out of these
  // ordinary template strings.
  const first = html`${beginning(html`<u>${data.contractNo}</u>`, html`<u>${data.instName}</u>`)}
${priceTable({
  priceTitle: '价格',
  price: `${convertPriceFromCentToYuan(data.price)}元/${data.count ?? ''}路NVR`,
  time: `${data.year ?? ''}年`,
  amount,
  total: amount,
  inWords: `人民币：${amount}（大写：${moneyToChinese(amount)}）`,
})}
${service(isFree)}`;
  const { companyName, officeAddress, representative, receivingBank, bankAccount, servicePhone } = partyB;
  // The second page starts with article 2. Party A's representative line holds the signature
  // image, which has no source until the school has signed.
  return printFrame(
    [first, obligations(data.year)],
    [
      signatureLines([
        ['甲方:', data.instName],
        ['地址:', data.address],
        ['代表:', signature(data.signImg)],
        ['收款银行:', data.bankName],
        ['账号:', data.bankCode],
        ['电话:', data.phone],
        ['日期:', today],
      ]),
      signatureLines([
        ['乙方：', `${companyName}(盖章)`],
        ['地址：', `${officeAddress}栖果宝贝`],
        ['代表：', representative],
        ['收款银行：', receivingBank],
        ['帐号：', bankAccount],
        ['电话：', servicePhone],
        ['日期：', today],
      ]),
    ],
  );
}

/**
 * Takes `Html` for number and name, so callers decide on the underline; the name inside is still
 * escaped when they build it with `html`. Article 1 starts here and goes on in `priceTable` and
 * `service`.
 */
const beginning = (contractNo: Html, instName: Html) => html`<h1>“${brandName}”服务合同</h1>
<div class="number">合同编号:${contractNo}</div>
<div class="party">甲方:${instName}</div>
<div class="party">乙方:${partyB.companyName}(以下简称“乙方”)</div>
<p class="preamble">根据《中华人民共和国民法典》及相关法律法规，甲乙双方本着平等互利的原则，经友好协商，订立本合同，共同遵守。</p>
<h2>第一条  服务项目及价格清单</h2>
<div class="center">${brandName}系统平台服务类型</div>`;

/**
 * Texts are complete with their units, such as 2年 or __年, because the table adds none.
 */
type Prices = Record<'priceTitle' | 'price' | 'time' | 'inWords', string> & Record<'amount' | 'total', string | number>;

/**
 * The widths are 10% + 5 × 18% = 100%, and the last row spans 2 + 4 of the six columns.
 */
const priceTable = ({ priceTitle, price, time, amount, total, inWords }: Prices) => html`<div class="table"><table>
<tr><th style="width: 10%">序号</th>${['服务项目', '说明', priceTitle, '使用时长', '小计金额'].map((title) => html`<th style="width: 18%">${title}</th>`)}</tr>
<tr><td>A</td><td>岚汐宝贝</td><td>在线视频监控服务</td><td>${price}</td><td>${time}</td><td>${amount}</td></tr>
<tr><td colspan="2">合计金额：${total}</td><td colspan="4">${inWords}</td></tr>
</table></div>`;

/**
 * Fixed wording that does not follow the order's price. Both kinds of access quote it, so a change
 * here changes both.
 */
const fees = html`16路NVR每年<u>2000元</u>，32路NVR每年<u>3000元</u>，64路NVR每年<u>6000元</u>`;
/**
 * Has no full stop, as the sentences that contain it add their own; `pause` is a complete
 * sentence.
 */
const upgradeTime = '升级的使用时长为当前套餐剩余的年限，不足一年的按一年计算';
const pause = '每年服务到期未续费的，视频功能暂停使用，续费后恢复。';

/**
 * Built when the module loads, as is `paidAccess`, so the three constants above must stay declared
 * before them.
 */
const freeAccess = html`<p>设备免费接入。家长在家长端在线支付，由乙方代收，乙方扣除甲方的“岚汐宝贝”费用后，其余款项由甲方在系统中提现。</p>
<p>收费标准为：${fees}。后期增加监控节点的，视为升级，按上述标准从可提现金额中扣除费用；${upgradeTime}。</p>
<p>${pause}</p>`;

const paidAccess = html`<p>后期增加监控节点的，甲方需补足升级的差价；${upgradeTime}。收费标准为：${fees}。</p>
<p>服务期满后，甲方按次年同期支付年费，即可继续使用。${pause}</p>`;

/**
 * `isFree` decides twice, on the access terms in 1.1 and on the payment in 1.2; the two must
 * agree, or the contract contradicts itself about who pays.
 */
const service = (isFree: boolean) => html`<p>备注条款：</p>
<p>1）平台的“岚汐宝贝”订单支付后即视为服务开通，并开始计算使用时长，费用不予退还；通道数按实际使用的监控节点计费。</p>
<p>2）以上价格包含软件的培训、安装和调试费用。</p>
<p>3）以上价格包含软件的升级和维护费用。</p>
<p>1.1、“岚汐宝贝”监控接入说明：</p>
${isFree ? freeAccess : paidAccess}
<p>1.2、付费方式选择:${
  isFree
    ? '家长在家长端在线支付给乙方，由乙方代收，乙方扣除本合同的费用后，其余款项由甲方在系统中提现。'
    : '甲方支付乙方收取'
}</p>`;

/**
 * `years` is used only for the term in 6.2, where 2 gives 2年; the preview passes a line to fill
 * in.
 */
const obligations = (years?: string | number) => html`<h2>第二条  甲方的权利和义务</h2>
<p>甲方指定一名负责人，配合乙方的售后技术支持和后续服务工作。</p>
<h2>第三条  乙方的权利和义务</h2>
<p>3.1、乙方按约定提供设备，并负责安装、调试和维护。</p>
<p>3.2、乙方对甲方的信息保密，未经甲方同意，不得提供给任何第三方。</p>
<p>3.3、甲方对乙方的服务，或在使用“${brandName}”服务的过程中，可向乙方反馈或投诉，乙方必须予以解决。</p>
<h2>第四条  合同变更和解除</h2>
<p>甲方因自身经营原因需提前终止合作的，应提出书面申请，经双方协商一致并结清硬件费用后，方可解除合同。</p>
<h2>第五条  争议解决</h2>
<p>双方对条款文字的理解有分歧的，友好协商修改条款；履行中发生争议的，协商解决。争议发生后30日内未能解决的，提交${partyB.arbitrationBody}，按照申请仲裁时该会现行有效的仲裁规则进行仲裁。</p>
<h2>第六条  其他</h2>
<p>6.1、本合同一式两份，甲乙双方各执一份，经双方签字盖章且乙方收到约定的款项后生效。</p>
<p>6.2、本合同有效期为${years}年。期满后需继续合作的，甲方应在期满前重新签订合同。以下无正文</p>`;
