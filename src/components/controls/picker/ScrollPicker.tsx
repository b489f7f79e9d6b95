import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Wheel } from '#/kit';
import { deviceWidth, hairlineWidth, themeColors } from '#/theme';
import { type CustField, type Groups, itemsOf, labelOfGroup } from './columns';

type Props<Item> = {
  /** Read only at the first render, like `selectedIndexs`. */
  dataSource: readonly Item[] | Groups<Item>;
  /** 2 if `dataSource` has groups: a second wheel at the left shows their labels. */
  columnNum?: number;
  custField?: CustField;
  /** The initial row of the right (or only) wheel, then that of the left wheel. */
  selectedIndexs?: readonly number[];
  itemHeight?: number;
  wrapperHeight?: number;
  wrapperColor?: string;
  highlightColor?: string;
  highlightBorderWidth?: number;
  style?: StyleProp<ViewStyle>;
  renderItem?: (item: Item | string, index: number, isSelected: boolean) => ReactNode;
  /** `two` is the group's label; `one` is missing for a group without records. */
  onValueChange?: (value: { one?: Item; two: string }, index: number) => void;
};

/** One wheel with records, or two for groups and their records. Choosing another group selects its first record. */
export function ScrollPicker<Item extends object>({
  dataSource,
  columnNum = 1,
  custField: { title = 'title' } = {},
  selectedIndexs: [startRight = 0, startLeft = 0] = [],
  itemHeight = 30,
  style,
  wrapperHeight = Number(StyleSheet.flatten(style)?.height) || 5 * itemHeight,
  wrapperColor = '#fafafa',
  highlightColor = themeColors.gray500,
  highlightBorderWidth = hairlineWidth,
  renderItem,
  onValueChange,
}: Props<Item>) {
  const [data] = useState(dataSource);
  const [[right, left], setRows] = useState([Math.max(startRight, 0), Math.max(startLeft, 0)] as const);
  const items = itemsOf(data, columnNum, left);
  const groups = columnNum === 2 ? data.map(labelOfGroup) : [];

  const select = (nextRight: number, nextLeft: number, changedRow: number) => {
    setRows([nextRight, nextLeft]);
    onValueChange?.({ one: itemsOf(data, columnNum, nextLeft)[nextRight], two: groups[nextLeft] ?? '' }, changedRow);
  };
  const size = { rowHeight: itemHeight, height: wrapperHeight };
  const band = {
    top: (wrapperHeight - itemHeight) / 2,
    height: itemHeight,
    width: Number(StyleSheet.flatten(style)?.width) || deviceWidth,
    borderColor: highlightColor,
    borderTopWidth: highlightBorderWidth,
    borderBottomWidth: highlightBorderWidth,
  };

  return (
    <View style={[styles.wrapper, { height: wrapperHeight, backgroundColor: wrapperColor }, style]}>
      <View style={styles.wheels}>
        <View style={[styles.band, band]} />
        {columnNum === 2 && (
          <Wheel
            {...size}
            labels={groups}
            index={left}
            onTurn={(row) => select(0, row, row)}
            renderRow={renderItem && ((row, isChosen) => renderItem(groups[row] ?? '', row, isChosen))}
          />
        )}
        <Wheel
          {...size}
          labels={items.map((item) => String((item as Record<string, unknown>)[title] ?? ''))}
          index={right}
          onTurn={(row) => select(row, left, row)}
          renderRow={renderItem && ((row, isChosen) => renderItem(items[row] as Item, row, isChosen))}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  wrapper: { overflow: 'hidden' },
  wheels: { top: -10, flexDirection: 'row' },
  band: { position: 'absolute', alignSelf: 'center' },
});
