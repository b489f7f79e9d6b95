/*
 * Plays the signing service's part with two pages that keep their progress in the query. The first
 * visit shows a form; its button reloads the same address with `done` added, and that second visit
 * changes the state. The result page then has no button.
 */
import type { Query } from '../../../core/request.ts';
import type { World } from '../../../core/world.ts';
import { escapeHtml } from '../../../site/escapeHtml.ts';
import { type OpenPageTable, sitePage } from '../../../site/page.ts';
import { findContract, signContract } from '../contracts.ts';
import { eSign } from '../eSign.ts';

/** The two pages of the service for electronic signatures. Each has one button, which opens it again with `done`. */
export const eSignPages: OpenPageTable = {
  '/esign/auth': ({ world, query }) => {
    // Returning here leaves the signer unproved until the button is pressed.
    if (!query.done) return page(world, '实名认证', '请核对姓名与证件号码', '完成认证', query);
    eSign(world).proved.add(String(query.signer));
    return page(world, '认证已完成', '请返回继续签署');
  },
  '/esign/sign': ({ world, query }) => {
    const contract = findContract(world, Number(query.contractId));
    if (!query.done) return page(world, '签署合同', '签署后立即生效', '确认签署', query);
    // Reloading the finished page sends `done` again, so a contract that is already signed keeps
    // its PDF.
    if (contract.status === 0)
      signContract(contract, `${world.mediaUrl}/production/files/${encodeURIComponent('电子合同')}.pdf`);
    return page(world, '合同已签署', '可在合同管理中查看');
  },
};

/** The button opens the page again with the same `query`. */
function page(world: World, title: string, words: string, button = '', query: Query = {}) {
  // `done` comes after the spread so that it wins over a value in the query. Names and values are
  // escaped because they come from the address.
  const fields = Object.entries({ ...query, done: 1 }).map(
    ([name, value]) => `<input type="hidden" name="${escapeHtml(name)}" value="${escapeHtml(String(value))}">`,
  );
  const form = button && `<form>${fields.join('')}<button>${button}</button></form>`;
  return sitePage(
    world,
    title,
    `<style>button { padding: 12px 48px; border: 0; border-radius: 24px; font: inherit; color: #fff; background: #2f6bff; }</style>
<main><h1>${title}</h1><p>${words}</p>${form}</main>`,
  );
}
