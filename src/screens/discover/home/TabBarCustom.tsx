import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeadLeft } from '#/components/navigation/HeadLeft';
import { Gradient, Icon, type IconName, Pressable, Text } from '#/kit';
import { ColumnStrip } from '#/screens/discover/ColumnStrip';
import { headerTextColor, isHeaderDark } from '#/screens/discover/headerColors';
import { useOpenPage } from '#/screens/discover/useOpenPage';
import { Analytics } from '#/services/analytics/Analytics';
import { hideTab } from '#/services/host';
import { px, themeColors, unitWidth } from '#/theme';
import { isTeacher, isToviBaby } from '#/utils/build';

type Props = {
  routes: readonly { title: string }[];
  indexTab: number;
  onPressTab: (index: number) => void;
  /** The home screen is embedded in a page of the host that has a header. */
  coinEnabled: boolean;
  /** Opened from another page: shows a back button. */
  hasBackButton: boolean;
};

/** The top of the home screen: the search, the columns, and the button to the library. */
export function TabBarCustom({ routes, indexTab, onPressTab, coinEnabled, hasBackButton }: Props) {
  const openPage = useOpenPage(coinEnabled);
  const insets = useSafeAreaInsets();
  const open = (screen: 'SearchScreen' | 'CategoryScreen') => {
    openPage(screen);
    if (!coinEnabled) hideTab(true, true);
  };
  const openLibrary = () => {
    Analytics.track('resource_category');
    open('CategoryScreen');
  };
  const paddingTop = hasBackButton ? insets.top : coinEnabled ? 0 : Math.max(insets.top, BAR_HEIGHT);
  return (
    <View style={[styles.bar, { paddingTop }]}>
      <Gradient direction={coinEnabled ? 'diagonal' : 'right'} colors={backgroundColors} />
      {hasBackButton && <HeadLeft type="light" />}
      <View style={styles.line}>
        <IconButton label="搜索" icon="magnifying-glass" onPress={() => open('SearchScreen')} />
        <ColumnStrip
          titles={routes.map(({ title }) => title)}
          index={indexTab}
          onPressTab={onPressTab}
          renderTitle={(title, isCurrent) => (
            <Text
              fontWeight="bold"
              fontSize={(isCurrent ? 36 : 28) * unitWidth}
              style={{ color: isCurrent ? headerTextColor : otherTitleColor }}
            >
              {title}
            </Text>
          )}
          line={<Gradient direction="right" colors={isHeaderDark ? ['#fff', '#fff'] : ['#fff', '#FDDF5D']} />}
          style={styles.strip}
        />
        <IconButton label="分类" icon="squares-four" onPress={openLibrary} hasCaption />
      </View>
    </View>
  );
}

type IconButtonProps = { label: string; icon: IconName; onPress: () => void; hasCaption?: boolean };

const IconButton = ({ label, icon, onPress, hasCaption = false }: IconButtonProps) => (
  <Pressable aria-label={label} onPress={onPress} style={styles.button}>
    <Icon name={icon} size={44 * unitWidth} color={headerTextColor} />
    {hasCaption && (
      <Text fontSize={20 * unitWidth} style={{ color: headerTextColor }}>
        {label}
      </Text>
    )}
  </Pressable>
);

const otherTitleColor = isToviBaby ? '#fff' : isTeacher ? 'rgba(255,255,255,.8)' : '#0000009A';
const { primary400, primary200 } = themeColors;
const backgroundColors = isTeacher ? [primary400, primary200] : [primary400, primary200, primary200];

const BAR_HEIGHT = 100 * unitWidth;

const styles = StyleSheet.create({
  bar: { overflow: 'hidden' },
  line: { flexDirection: 'row', alignItems: 'center', height: BAR_HEIGHT },
  strip: { paddingRight: 20 * unitWidth },
  button: { minWidth: px(48), height: '100%', alignItems: 'center', justifyContent: 'center' },
});
