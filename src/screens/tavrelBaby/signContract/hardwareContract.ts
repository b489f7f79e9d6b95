/*
 * Builds the purchase contract for devices as HTML, blank or filled from an order. Both variants
 * run through the same builders for the beginning, the product table and the clauses, so their
 * wording can't drift apart; they differ in the values passed in and in the frame around them.
 * Amounts come in fen and are converted to yuan before they are added up, shown or written out in
 * Chinese.
 */
import { settings } from '#/settings';
import { type Html, html } from '#/utils/html';
import { addYPrices, convertPriceFromCentToYuan } from '#/utils/money';
import { moneyToChinese } from '#/utils/moneyToChinese';
import { previewFrame, printFrame, signature, signatureLines } from './contractFrames';
import type { ContractData } from './serviceContract';

const partyB = settings.contractPartyB;
const blank = '_________';

/** The contract for devices, to be looked at before there is an order. */
export function getViewHardwareHtml() {
  // The single row has its number and seven empty cells, to match the eight columns. Total and
  // words are left to the table's defaults, which are empty.
  const text = html`${beginning({ contractNo: blank, instName: blank, supplier: partyB.companyName, time: '___年___月___日' })}
${productTable(html`<tr><td>1</td>${Array.from({ length: 7 }, () => html`<td></td>`)}</tr>`)}
${clauses({ sum: '____元（人民币大写：____）', receiver: blank, address: blank, contact: '联系人：_________电话： _________' })}`;
  // Party A's lines are all blank, while party B's are known beforehand, except for its agent.
  return previewFrame(text, [
    signatureLines(
      ['单位名称(章):', '单位地址:', '法定代表人:', '委托代理人:', '开户银行:', '帐号:', '税号:', '电话:'].map(
        (label) => [label, blank],
      ),
    ),
    signatureLines([
      ['单位名称(章):', partyB.companyName],
      ['单位地址:', partyB.registeredAddress],
      ['法定代表人:', partyB.representative],
      ['委托代理人:', blank],
      ['开户银行:', partyB.receivingBank],
      ['帐号:', partyB.bankAccount],
      ['税号:', partyB.taxNumber],
      ['电话:', partyB.servicePhone],
    ]),
  ]);
}

/** The contract for devices, with the products of its order. */
export function getHardwareHtml(data: ContractData) {
  const products = data.hardware ?? [];
  // Converts each amount first and then adds the yuan values: 10_000 and 25_050 fen become 100.00
  // and 250.50, together 350.50. The sum starts at 0, which is also the total of an order without
  // devices.
  const total = products.reduce<string | number>(
    (sum, { amount }) => addYPrices(sum, convertPriceFromCentToYuan(amount)),
    0,
  );
  // Used in the table and again in the payment clause, so both state the same sum.
  const inWords = moneyToChinese(total);
  const rows = products.map(({ name, model, unit, count, price, amount, remark }, place) => {
    const money = [price, amount].map(convertPriceFromCentToYuan);
    // The order of the cells must follow `columns`. Numbering starts at 1, and a missing remark
    // gives an empty cell.
    return html`<tr>${[place + 1, name, model, unit, count, ...money, remark].map((cell) => html`<td>${cell}</td>`)}</tr>`;
  });
  // The first printed page ends with the product table. The underlined values are built with
  // `html` because markup in a plain string would be escaped and printed as text.
  const first = html`${beginning({
    contractNo: html`<u>${data.contractNo}</u>`,
    instName: html`<u>${data.instName}</u>`,
    supplier: `${partyB.companyName}(以下简称“乙方”)`,
    time: data.createTime,
  })}
${productTable(html`${rows}`, total, inWords)}`;
  // The second page, from the second clause on. The name needs its `?? ''` because it is put into
  // an ordinary template string, which would print "undefined".
  const second = clauses({
    sum: `${total}元（人民币大写：${inWords}）`,
    receiver: data.instName,
    address: data.delivery?.address,
    contact: `联系人：${data.delivery?.name ?? ''}`,
  });
  // The first list of lines belongs to the buyer, the second to the supplier, whose side the frame
  // stamps with the company seal. A line with only a label stays empty, to be filled in by hand.
  return printFrame(
    [first, second],
    [
      signatureLines([
        ['需方：', data.instName],
        ['单位地址：', data.address],
        ['法定代表人：', signature(data.signImg)],
        ['委托代理人：'],
        ['开户银行：', data.bankName],
        ['账号：', data.bankCode],
        ['税号：'],
        ['电话：', data.phone],
      ]),
      signatureLines([
        ['供方：', `${partyB.companyName}(盖章)`],
        ['单位地址：', `${partyB.officeAddress}栖果宝贝`],
        ['法定代表人：'],
        ['委托代理人：'],
        ['开户银行：', partyB.receivingBank],
        ['帐号：', partyB.bankAccount],
        ['税号：'],
        ['电话：', partyB.servicePhone],
      ]),
    ],
  );
}

type Text = string | number | Html | undefined;

const beginning = ({
  contractNo,
  instName,
  supplier,
  time,
}: Record<'contractNo' | 'instName' | 'supplier' | 'time', Text>) => html`<h1>购销合同</h1>
<div class="number">合同编号:${contractNo}</div>
<div class="party">需方:${instName}</div>
<div class="party">供方:${supplier}</div>
<div class="party">签定地点:${partyB.signingPlace}</div>
<div class="party">签定时间:${time}</div>
<p class="section">一、产品名称、规格型号、数量、金额</p>`;

/**
 * Eight titles: the spans in the table's last two rows, 4 + 4 and 3 + 3 + 2, must add up to this
 * number.
 */
const columns = ['序号', '产品名称', '规格型号', '单位', '数量', '单价', '总金额', '备注'];

/**
 * The two columns for name and specification get 13.5% and the other six 12%, which makes 99% of
 * the width. The pattern looks at the titles, so renaming one can change its width.
 */
const productTable = (rows: Html, total: Text = '', inWords: Text = '') => html`<div class="table"><table>
<tr>${columns.map((title) => html`<th style="width: ${/名称|规格/.test(title) ? 13.5 : 12}%">${title}</th>`)}</tr>
${rows}
<tr><td colspan="4">合计</td><td colspan="4">${total}</td></tr>
<tr><td colspan="3">合计人民币金额(大写)</td><td colspan="3">${inWords}</td><td colspan="2">含增值税发票</td></tr>
</table></div>`;

/**
 * Continues the numbering of `beginning`, which ends with the heading of the first clause.
 * `contact` is a whole line with its own labels, as the blank contract also asks for a phone
 * number there.
 */
const clauses = ({
  sum,
  receiver,
  address,
  contact,
}: Record<
  'sum' | 'receiver' | 'address' | 'contact',
  Text
>) => html`<p class="section">二、结算方式及期限：需方在合同签订后1个工作日内，向供方支付合同款${sum}。</p>
<p class="section">三、交货时间：供方收到货款后立即发货，并在发货后开具发票；按需方的资质，开具增值税专用发票或普通发票。</p>
<p class="section">四、包装标准：厂家原厂包装，供方应保持包装完好。</p>
<p class="section">五、运输方式及费用负担：供方将货物交给承运人即为交付；运输途中损坏的风险由供方承担，运费由需方承担。</p>
<p class="section">六、收货信息</p>
<p>收货方：${receiver}</p>
<p>地  址：${address}</p>
<p>${contact}</p>
<p class="section">七、质量标准、验收及提出异议期限</p>
<p class="small">1、货物为厂家原厂包装的自产产品，质量以厂家的产品规格为准。</p>
<p class="small">2、需方应在收货后15日内验收，对质量有异议的，以书面形式提出；逾期未提出的，视为验收合格。</p>
<p class="section">八、质保期及维修</p>
<p class="small">自验收合格之日起免费质保一年，终身维护，不可抗力和人为损坏除外。维修以寄修（一般在取件后1至3天内寄回）或换货为主。</p>
<p class="small">1、质保期内，非人为损坏的维修费用由供方承担，邮费由双方各自承担寄出的部分，不接受到付；人为损坏的，维修费用和邮费由需方承担。</p>
<p class="small">2、质保期外，维修费用和邮费均由需方承担。</p>
<p class="section">九、不可抗力：指台风、地震、洪水等不能预见、不能避免、不能克服，且不可归责于任何一方的事件。受影响的一方应立即通知对方，并在15日内提供有关机构的证明和履行合同的方案；双方按影响的程度，协商合同的履行。</p>
<p class="section">十、解决合同纠纷的方式：双方协商解决；纠纷发生后30日内未能解决的，提交${partyB.arbitrationBody}，按照申请仲裁时该会现行有效的仲裁规则进行仲裁。</p>
<p class="section">十一、本合同一式两份，双方各执一份，传真件有效。</p>`;
