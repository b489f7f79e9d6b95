import { PERSONAL } from '#/screens/wallet/accountTypes';
import type { WithdrawalRecord } from '#/screens/wallet/requests/withdrawal';
import { parseTime } from '#/utils/dates';
import { html } from '#/utils/html';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { moneyToChinese } from '#/utils/moneyToChinese';

const PAID = 2;

/** The slip of a withdrawal: one page with a table of four columns. */
export function withdrawalSlip({ bankInfo, ...record }: WithdrawalRecord) {
  const { status, payable_money, arrivalAmount } = record;
  const ifPaid = (fen: number) => (status === PAID ? convertPriceFromCentToYuan(fen) : '计算中');
  const amountRow = (label: string, fen: number) => {
    const yuan = convertPriceFromCentToYuan(fen);
    return html`<tr>
<td colspan="2" style="width: 50%">${label}：${yuan}(元)</td>
<td colspan="2">大写：${moneyToChinese(yuan)}</td>
</tr>`;
  };
  const accountRow = (label: string, value?: string) =>
    html`<tr><td style="width: 30%">${label}</td><td colspan="3">${value}</td></tr>`;

  // Tax is withheld from a person only.
  const taxRows = html`${amountRow('应出账金额', payable_money)}
<tr>
<td colspan="2">税费：${ifPaid(payable_money - arrivalAmount)}</td>
<td colspan="2">实际到账金额：${ifPaid(arrivalAmount)}</td>
</tr>
<tr><td rowspan="2" style="width: 50%">个税申报信息</td><td colspan="3">手机号码：${bankInfo?.mobile}</td></tr>
<tr><td colspan="3">身份证号：${bankInfo?.idCard}</td></tr>`;

  return html`${start}<div class="content">
<p style="text-align: center; font-size: 14px">提现单</p>
<table>
<tr>
<td colspan="2">提现单号: ${record.tradeNo}</td>
<td colspan="2" style="text-align: right">申请时间: ${parseTime(record.createTime)}</td>
</tr>
<tr><td colspan="4">学校名称：${record.instName}</td></tr>
${amountRow('提现金额', record.amount)}
${bankInfo?.type === PERSONAL ? taxRows : ''}
${accountRow('账户名', bankInfo?.userName)}
${accountRow('账户', bankInfo?.cardNo)}
${accountRow('开户行', bankInfo?.bankName)}
${accountRow('支行行号', bankInfo?.bankNo)}
</table>
</div></body></html>`;
}

const start = html`<!DOCTYPE html>
<html>
<head>
<meta charset="UTF-8">
<title>HTML 页面</title>
<style>
.content { padding: 10px 32px; }
table { table-layout: fixed; width: 100%; }
table, th, td, tr { vertical-align: middle; border: 1px solid #ccc; border-collapse: collapse; }
td, tr { height: 40px; line-height: 40px; padding: 0 10px; }
@media print { body, html { margin: 0; padding: 0; } }
</style>
</head>
<body>`;
