import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeadLeft } from '#/components/navigation/HeadLeft';
import { Gradient, Icon, type IconName, Pressable, Text } from '#/kit';
import { ColumnStrip } from '#/screens/discover/ColumnStrip';
import { headerInk, isOnDark } from '#/screens/discover/headerInk';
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
  hasWayBack: boolean;
};

/** The top of the home screen: the search, the columns, and the button to the library. */
export function TabBarCustom({ routes, indexTab, onPressTab, coinEnabled, hasWayBack }: Props) {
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
  const paddingTop = hasWayBack ? insets.top : coinEnabled ? 0 : Math.max(insets.top, LINE);
  return (
    <View style={[styles.bar, { paddingTop }]}>
      <Gradient direction={coinEnabled ? 'diagonal' : 'right'} colors={ground} />
      {hasWayBack && <HeadLeft type="light" />}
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
              style={{ color: isCurrent ? headerInk : paleInk }}
            >
              {title}
            </Text>
          )}
          line={<Gradient direction="right" colors={isOnDark ? ['#fff', '#fff'] : ['#fff', '#FDDF5D']} />}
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
    <Icon name={icon} size={44 * unitWidth} color={headerInk} />
    {hasCaption && (
      <Text fontSize={20 * unitWidth} style={{ color: headerInk }}>
        {label}
      </Text>
    )}
  </Pressable>
);

const paleInk = isToviBaby ? '#fff' : isTeacher ? 'rgba(255,255,255,.8)' : '#0000009A';
const { primary400, primary200 } = themeColors;
const ground = isTeacher ? [primary400, primary200] : [primary400, primary200, primary200];

const LINE = 100 * unitWidth;

const styles = StyleSheet.create({
  bar: { overflow: 'hidden' },
  line: { flexDirection: 'row', alignItems: 'center', height: LINE },
  strip: { paddingRight: 20 * unitWidth },
  button: { minWidth: px(48), height: '100%', alignItems: 'center', justifyContent: 'center' },
});
