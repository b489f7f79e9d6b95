import { featureStack } from '#/components/navigation/featureStack';
import { ImSettingScreen } from './ImSettingScreen';
import { IndexScreen } from './IndexScreen';
import { MomentSettingScreen } from './MomentSettingScreen';
import { SettingScreen } from './SettingScreen';

/** The school's switches: reviews, chat groups, class moments. */
export const ManagementStack = featureStack({
  screens: {
    IndexScreen: { title: '校务管理', screen: () => IndexScreen, isPublic: true },
    SettingScreen: { title: '设置', screen: () => SettingScreen, byLink: 'bare' },
    ImSettingScreen: { title: '聊天功能设置', screen: () => ImSettingScreen },
    MomentSettingScreen: { title: '动态设置', screen: () => MomentSettingScreen, isPublic: true },
  },
});
