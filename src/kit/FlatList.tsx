import type { Ref } from 'react';
import { type FlatListProps, FlatList as List, type ScrollViewProps } from 'react-native';
import { ScrollView } from './ScrollView';

/** A list that scrolls as the kit's `ScrollView` does. */
export function FlatList<Item>(props: FlatListProps<Item> & { ref?: Ref<List<Item>> }) {
  return <List renderScrollComponent={renderScrollView} {...props} />;
}

const renderScrollView = (props: ScrollViewProps) => <ScrollView {...props} />;
