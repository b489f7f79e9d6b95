import { featureStack } from '#/components/navigation/featureStack';
import { notBuilt } from '#/components/navigation/notBuilt';

/** The school's switches: reviews, chat groups, class moments. */
export const ManagementStack = featureStack({
  screens: {
    IndexScreen: { title: '校务管理', screen: notBuilt },
    /** `value` is '1' for on and '0' for off. */
    SettingScreen: {
      title: '设置',
      screen: notBuilt<{ title: string; data: { code: number; title: string; value: string; isLocked?: boolean }[] }>,
    },
    ImSettingScreen: { title: '聊天功能设置', screen: notBuilt },
    MomentSettingScreen: { title: '动态设置', screen: notBuilt },
  },
});
