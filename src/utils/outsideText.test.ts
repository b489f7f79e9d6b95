import { expect, test } from 'vitest';
import { encodeAddress, readableQuery } from './address';
import { cleanHtml } from './cleanHtml';
import { fileName } from './fileName';
import { html } from './html';

const address = (strings: TemplateStringsArray, ...values: (string | number)[]) => encodeAddress(strings, values);

test('a value in an address is escaped, so that it can’t change the path or the query', () => {
  expect(address`/students/${12}/files/${'a-b_c.pdf'}`).toBe('/students/12/files/a-b_c.pdf');
  expect(address`/students/${'../admin?x=1#y'}/cards`).toBe('/students/..%2Fadmin%3Fx%3D1%23y/cards');
  expect(address`/students/${'%2e%2e'}`).toBe('/students/%252e%252e');
  for (const id of ['.', '..', '']) expect(() => address`/students/${id}`).toThrow();
  expect(address`/search?word=${'.'}&class=${''}&page=${'a&b'}`).toBe('/search?word=.&class=&page=a%26b');
});

test('a query stays readable, and its values can be read back unchanged', () => {
  const names = { instName: 'A&B 幼儿园', className: '小班-1#+=100%' };
  const query = readableQuery(names);
  expect(query).toBe('instName=A%26B 幼儿园&className=小班-1%23%2B%3D100%25');
  expect(Object.fromEntries(new URL(`https://a/invite?${query}`).searchParams)).toEqual(names);
});

test('a value in HTML is escaped, so that it can’t add markup', () => {
  const name = `"><img src=x onerror='a()'>&`;
  const escaped = '&#34;&#62;&#60;img src=x onerror=&#39;a()&#39;&#62;&#38;';
  expect(String(html`<p title="${name}">${name}</p>`)).toBe(`<p title="${escaped}">${escaped}</p>`);
  const rows = ['<1>', 2].map((cell) => html`<li>${cell}</li>`);
  expect(String(html`<ul>${rows}${['<b>']}${undefined}</ul>`)).toBe(
    '<ul><li>&#60;1&#62;</li><li>2</li>&#60;b&#62;</ul>',
  );
  const imitation = { markup: '<b>', toString: () => '<b>' } as unknown as string;
  expect(String(html`${imitation}`)).toBe('&#60;b&#62;');
});

test.each([
  ['<p style="text-align:center;line-height:2">好</p>', '<p style="text-align:center; line-height:2;">好</p>'],
  ['<p style="position:fixed;color:red">好</p>', '<p style="color:red;">好</p>'],
  ['<img src="https://a/b.png" onerror="a()">', '<img src="https://a/b.png">'],
  ['<video poster="https://a/b" controls><source src="https://a/c"></video>', undefined],
  ['<a href="java&#115;cript:a()">x</a>', '<a href>x</a>'],
  ['<video poster="javascript:a()"></video>', '<video poster></video>'],
  ['a<script>alert(1)</script>b<iframe src="//x">c</iframe>d', 'abd'],
  ['<svg><a xlink:href="javascript:a()">x</a></svg>y', 'y'],
  ['3 < 5, 7 > 2 <重要> 1<', '3 &lt; 5, 7 &gt; 2 &lt;重要&gt; 1&lt;'],
  ['<a href="https://a">领取<table><tr><td>x', '<a href="https://a">领取<table><tr><td>x</td></tr></table></a>'],
  ['a</div><b><i>b</b>c</i><br>', 'a<b><i>b</i></b>c<br>'],
  ['<div><table><tr><td>1</div>2<tr></table>3</div>', '<div><table><tr><td>12<tr></tr></td></tr></table>3</div>'],
  [undefined, ''],
])('clean HTML: %s', (text, expected = text) => {
  expect(String(cleanHtml(text))).toBe(expected);
  expect(String(html`${cleanHtml(text)}`)).toBe(expected);
});

test.each([
  ['合同 2024.pdf', '合同 2024.pdf'],
  ['../../etc/passwd', '_.._etc_passwd'],
  ['a\\b:c\u0000\n\u202e.txt', 'a_b_c.txt'],
  ['a[1].mp4', 'a_1_.mp4'],
  ['.hidden', 'file.hidden'],
  ['.pdf', 'file.pdf'],
  ['..', 'file'],
  [' ', 'file'],
  [`${'长'.repeat(300)}.docx`, `${'长'.repeat(60)}.docx`],
  ['😀'.repeat(100), '😀'.repeat(60)],
])('file name: %s', (text, expected) => {
  expect(fileName(text)).toBe(expected);
});
