import type { Boot } from '../boot.ts';
import { simulatedAdSdk } from './adSdk.ts';
import type { Modules } from './calls.ts';
import { simulatedContacts } from './contacts.ts';
import { showDialog, showMessage } from './dialogs.ts';
import { element } from './dom.ts';
import { showFeedAd } from './feedAd.ts';
import { openLink } from './links.ts';
import { pickMedia } from './picker.ts';
import { closeTop, isVisible, resume } from './rootViews.ts';

/** Simulates the host's native modules. Its dialogs show what the screens ask for, and let you choose the answer. */
export function simulatedModules(boot: Boot): Modules {
  const { world } = boot;
  return {
    NativeMethods: {
      async getDeviceInfo() {
        return boot.account.deviceInfo;
      },
      async getUserInfo() {
        return boot.account.userInfo;
      },
      hasPermission: (code: string) => boot.account.permissions.includes(code),
      launch: openLink,
      onBackPressed: closeTop,
      async pay(payMethod: number, orderNo: string) {
        const text = `${payMethod === 2 ? '支付宝' : '微信支付'}，订单 ${orderNo}`;
        const result = await showDialog('支付', text, [
          { text: '取消', value: 'none' },
          { text: '支付后出错', value: 'error' },
          { text: '支付后无应答', value: 'silence' },
          { text: '支付后到账较慢', value: 'late' },
          { text: '确认支付', value: 'paid', main: true },
        ]);
        resume();
        if (result === 'none') return false;
        // From here on the order is paid, whatever answer the screens get. Only "确认支付" tells the platform at once.
        const payments = `/preview/worlds/${encodeURIComponent(world.name)}/payments`;
        const payment = { orderNo, delay: result === 'paid' ? 0 : 3000 };
        const { ok } = await fetch(payments, { method: 'POST', body: JSON.stringify(payment) });
        if (result === 'error') throw new Error('The cashier has failed');
        return result === 'silence' ? new Promise(() => {}) : ok;
      },
      share: (payload: { type: number; title: string; description?: string; thumbImage?: string; url?: string }) => {
        const picture = payload.thumbImage ? element('img', { src: payload.thumbImage, alt: '' }) : undefined;
        const texts = [payload.title, payload.description, payload.url].filter(Boolean) as string[];
        void showMessage(
          '分享',
          element('div', { class: 'share' }, picture, ...texts.map((text) => element('p', {}, text))),
        );
      },
      publishEvent: () => {},
      setTabBarHidden: () => {},
      showFlowerReward: (_taskId: string, score: number) => void showMessage('小红花奖励', `获得 ${score} 朵小红花`),
      async areNotificationsEnabled() {
        return true;
      },
      openSystemSettings: () => void showMessage('系统设置', '这里是系统设置。'),
      openAppStoreReview: () => void showMessage('应用商店', '这里是应用商店的评价页。'),
      async launchToChangePhone() {
        await showMessage('更换手机号', '这里更换账号的手机号。');
      },
      async log() {},
      async showLotteryRemindDialog() {
        return 'cancel';
      },
      startScanTemperatureGun: () => {},
      getSensorsAnalyticsState: () => ({ allowed: true, generation: '1' }),
      getSensorsAnalyticsRootVisibility: (tag: number) => isVisible(tag),
      sendSensorsAnalytics: () => {},
    },
    Contacts: simulatedContacts,
    MultipleImagePicker: { openPicker: pickMedia },
    AdSdk: simulatedAdSdk(boot.settings.mediaUrl ?? ''),
    FeedAdView: { showFeedAd },
  };
}
