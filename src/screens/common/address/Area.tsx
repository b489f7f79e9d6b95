import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { Pressable, Sheet, type SheetHandle, Text } from '#/kit';
import { type AreaItem, getArea as requestAreas } from '#/screens/common/requests';
import { px, themeColors, unitWidth } from '#/theme';
import { type AreaPath, isComplete, parentCodeAt, withArea } from './areaPath';

type Props = {
  /** The sheet's id, for `sheets.show`. */
  id?: string;
  /** Called with the province, the city and the district once all are chosen. */
  getArea: (path: AreaPath) => void;
};

/** A sheet to choose province, city and district, one after the other. It keeps its state while it is closed. */
export function Area({ id = 'area', getArea }: Props) {
  const sheet = useRef<SheetHandle>(null);
  const [path, setPath] = useState<AreaPath>([]);
  const [tab, setTab] = useState(0);
  const parentCode = parentCodeAt(path, tab);
  const areas = useRequest(requestAreas, [{ parentCode }]);

  const choose = (area: AreaItem) => {
    const next = withArea(path, area);
    setPath(next);
    if (!isComplete(next)) return setTab(next.length);
    setTab(next.length - 1);
    getArea(next);
    sheet.current?.close();
  };

  return (
    <Sheet ref={sheet} id={id}>
      <View style={styles.head}>
        <Text role="heading" variant="h2">
          请选择省市区
        </Text>
        <Pressable aria-label="关闭" hitSlop={px(14)} onPress={() => sheet.current?.close()}>
          <Image source={commonImages.closeIcon} style={styles.close} />
        </Pressable>
      </View>
      <View role="tablist" style={styles.tabs}>
        {(isComplete(path) ? path : [...path, undefined]).map((area, index) => (
          <Tab
            // biome-ignore lint/suspicious/noArrayIndexKey: the index identifies a tab
            key={index}
            name={area?.name ?? '请选择'}
            isCurrent={index === tab}
            onPress={() => setTab(index)}
          />
        ))}
      </View>
      <View style={styles.list}>
        <PagedList
          key={parentCode}
          request={areas}
          keyExtractor={(area) => String(area.areaCode)}
          renderItem={({ item }) => (
            <AreaRow name={item.name} isChosen={item.areaCode === path[tab]?.areaCode} onPress={() => choose(item)} />
          )}
        />
      </View>
    </Sheet>
  );
}

type PartProps = { name: string; onPress: () => void };

function Tab({ name, isCurrent, onPress }: PartProps & { isCurrent: boolean }) {
  return (
    <Pressable
      role="tab"
      aria-selected={isCurrent}
      onPress={onPress}
      style={[styles.tab, isCurrent && { borderColor: themeColors.primary200 }]}
    >
      <Text variant="p1" color={isCurrent ? 'gray500' : 'gray300'} numberOfLines={1}>
        {name}
      </Text>
    </Pressable>
  );
}

function AreaRow({ name, isChosen, onPress }: PartProps & { isChosen: boolean }) {
  return (
    <Pressable role="radio" aria-checked={isChosen} onPress={onPress} style={styles.row}>
      <Text variant="p1" color={isChosen ? 'accentText' : 'gray500'}>
        {name}
      </Text>
      {isChosen && <Image source={commonImages.flatCheckedIcon} style={styles.mark} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: px(52),
    paddingHorizontal: px(16),
  },
  close: { width: px(16), height: px(16) },
  tabs: { flexDirection: 'row', gap: px(24), paddingHorizontal: px(16) },
  tab: { flexShrink: 1, height: px(44), justifyContent: 'center', borderBottomWidth: 2, borderColor: 'transparent' },
  list: { height: 500 * unitWidth },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: px(48),
    paddingHorizontal: px(16),
  },
  mark: { width: px(16), height: px(16) },
});
