/*
 * Tests the way of a summary from Markdown to the editor's HTML and back. The main rule is that
 * saving changes only what was edited, so most cases convert a text, change its HTML as an editor
 * would, and compare the whole result with the stored text. The rest check how HTML without a
 * stored text is written, how lists are renumbered, and which tags must not reach the page.
 */
import { describe, expect, it, test } from 'vitest';
import { htmlToMarkdown, markdownToHtml } from './markdown';

/**
 * Each line is hard to restore from HTML: a repeated number, double spaces, a nested item, `*` as
 * a list sign and as a plain character, list tags inside a line, an unknown tag, entities, a
 * `<br/>` within a line, and spaces with `\r` at the end. The empty lines at the end count too.
 */
const summary = `## 会议主题

筹备下个月的**家长开放日**，  参考*上次*的反馈。

2. 分两批进行，见[安排](https://school.example/plan?a=1&b=2)
2. 座位沿窗边摆成半圆

- **天气**：下雨时改到走廊
  - 何医生准备口罩
* 带星号的 *一条* 和 2 * 3 * 4

<ol>- 旧数据</ol>
<u>重要</u>：<custom a="1">不认识的标签</custom> & <b>粗体</b>&copy;
第一行<br/>还是第一行  \r
3 < 5 &lt;b&gt; <script>alert(1)</script>

`;

const edit = (from: string | RegExp, to: string) => {
  const html = markdownToHtml(summary);
  const edited = html.replace(from, () => to);
  // Without this check, a `from` that isn't in the HTML would test an unedited summary.
  expect(edited).not.toBe(html);
  return htmlToMarkdown(edited, summary);
};

test('a summary that was not edited is saved unchanged', () => {
  expect(htmlToMarkdown(markdownToHtml(summary), summary)).toBe(summary);
  // In "1. a, 1. b, 1. c" the HTML numbers the items 1, 2, 3. They still come back as 1, 1, 1,
  // because a line's number is compared with its number before the editing, not with the stored
  // sign.
  for (const text of ['', 'a', '\n', 'a\n\n\n- b\n', '1. a\n1. b\n1. c', '- ', '****', '***a***', '<ul>\n- a\n</ul>'])
    expect(htmlToMarkdown(markdownToHtml(text), text)).toBe(text);
});

// `from` and `to` are applied to the HTML, `old` and `now` to the stored Markdown. The numbered
// line is stored as a second "2." but shown as 3, and it must keep its "2.".
test.each([
  ['a word', '家长开放日', '亲子日', '家长开放日', '亲子日'],
  ['a heading', '会议主题', '主题', '会议主题', '主题'],
  ['a numbered line', '半圆', '一圈', '半圆', '一圈'],
  ['a nested item', '口罩', '口罩和体温计', '口罩', '口罩和体温计'],
  ['a line with asterisks', '一条', '两条', '一条', '两条'],
  ['words beside tags that the editor does not know', '不认识', '没见过', '不认识', '没见过'],
  ['a line that contains a line break', '还是第一行', '还是它', '还是第一行', '还是它'],
])('editing %s changes nothing else in the summary', (_, from, to, old, now) => {
  expect(edit(from, to)).toBe(summary.replace(old, now));
});

test('text typed next to repeated characters is saved where it was typed', () => {
  const corrected = (from: string, to: string, stored: string) =>
    htmlToMarkdown(`<div data-line="0">${to}</div>`, stored, `<div data-line="0">${from}</div>`);
  expect(corrected('| --- | --- |', '| --- | --- |a', '| --- | --- |')).toBe('| --- | --- |a');
  // The new 的 lies between 好好好 and ©. The stored text has `&copy;` and no ©, 好 occurs three times
  // in it and 好好 twice, so `corrected` widens the old part to 好好好, which occurs once, and replaces
  // it with 好好好的.
  expect(corrected('好好好©', '好好好的©', '好好好&copy;')).toBe('好好好的&copy;');
});

describe('the editor’s HTML as Markdown', () => {
  // No stored text is passed, so every line counts as new and gets its sign from its kind alone.
  // In "lines", `c<br>` gives one line: the `<br>` ends it, and the closing `</div>` finds nothing
  // left to add.
  it.each([
    ['bold and italic, by whatever tag', '<div><b>重点 </b>和<i>细节</i></div>', '**重点** 和*细节*'],
    [
      'a word that is bold in two parts',
      '<div><strong>重</strong><b>点</b>和<i>细</i><em style="color:red">节</em></div>',
      '**重点**和*细节*',
    ],
    ['lines', 'a<div>b</div><div><br></div><div>c<br></div>', 'a\nb\n\nc'],
    ['lists', '<ul><li>a</li><li>b</li></ul><ol><li>c</li><li>d</li></ol>', '- a\n- b\n1. c\n2. d'],
    ['an empty heading and an empty item', '<h2><br></h2><div>a</div><ul><li><br></li></ul>', '\na\n'],
    ['bold text over two lines', '<div><b>a<br>b</b></div>', '**a**\n**b**'],
    ['a text that looks like a tag', '<div>&lt;b&gt; 3 &lt; 5 &amp;&nbsp;&amp;lt;</div>', '&lt;b> 3 < 5 & &amp;lt;'],
    ['formatting that Markdown lacks', '<div><span style="font-size:16px">a</span></div>', 'a'],
  ])('%s', (_, html, markdown) => expect(htmlToMarkdown(html)).toBe(markdown));

  it('renumbers a list when an item is added or removed', () => {
    const list = '1. 甲\n2. 乙\n3. 丙';
    const html = markdownToHtml(list);
    expect(htmlToMarkdown(html.replace('乙</li>', '乙</li><li data-line="1">新</li>'), list)).toBe(
      '1. 甲\n2. 乙\n3. 新\n4. 丙',
    );
    expect(htmlToMarkdown(html.replace(/<li[^>]*>甲<\/li>/, ''), list)).toBe('1. 乙\n2. 丙');
  });
});

test.each([
  ['**重点**', '<strong>重点</strong>'],
  ['### 小结', '<h3 data-line="0">小结</h3>'],
  ['3. 丙', '<ol start="3">'],
  ['[网](https://a.example)', '<a href="https://a.example">网</a>'],
])('%s is shown as %s', (markdown, html) => expect(markdownToHtml(markdown)).toContain(html));

test.each([
  '<script>alert(1)</script>',
  '<img src=x onerror=alert(1)>',
  '[链接](javascript:alert(1))',
  '<a href="javascript:alert(1)">链接</a>',
  '[a](https://a.example"onclick="alert(1))',
  '<iframe src="https://a.example"></iframe>',
  '<div data-line="0" onclick="alert(1)">',
  '</div></body><style>*{display:none}</style>',
])('%s can’t run scripts or add styles', (markdown) => {
  // Looks for tags, event attributes and link targets only. Words such as "alert(1)" may remain as
  // plain text.
  expect(markdownToHtml(markdown)).not.toMatch(/<(script|iframe|style)|\son\w+=|href="?javascript/i);
});
