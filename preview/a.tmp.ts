import { api, browser, heard, open, page, shot, tell } from './look.tmp.ts';
const { data } = await api('principal', '/v1/interaction/notices?page=1&pageSize=30');
for (const [i, n] of [['a', data.find((n: any) => n.title.includes('运动会'))], ['b', data.find((n: any) => n.title.includes('呼吸'))], ['c', data.find((n: any) => n.title.includes('绘本'))]] as any) {
  const { data: d } = await api('principal', `/v1/interaction/notices/${n.noticeId}`);
  await open('/notice/preview', '1500px');
  console.log(await heard());
  await tell({ title: d.title, htmlContent: d.content + '<img src=x onerror="alert(1)"><script>alert(2)</script>', createUser: d.createUser, createTime: d.createTime, bgColor: d.background.bgColor, header: d.background.head, bottom: d.background.bottom, musicUrl: d.musicUrl });
  await page.waitForLoadState('networkidle'); await page.waitForTimeout(500);
  await shot(`preview-${i}`, true);
}
await open('/notice/editor', '360px');
console.log(await heard());
await page.waitForTimeout(300);
await shot('editor-empty');
await browser.close(); process.exit(0);
