import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable, Spinner, Text } from '#/kit';
import { RefreshState } from './RefreshState';

export type FooterProps = {
  data: readonly unknown[];
  refreshState: RefreshState;
  /** Loads the next page, or the one that failed. */
  onFooterRefresh?: (state: RefreshState) => void;
  /** With fewer rows than this, the footer doesn't say that there are no more. */
  initialNumToRender?: number;
  footerRefreshingText?: string;
  footerFailureText?: string;
  footerNoMoreDataText?: string;
  footerRefreshingComponent?: ReactElement;
  footerFailureComponent?: ReactElement;
  footerNoMoreDataComponent?: ReactElement;
};

/** The line below the rows: whether more are loading, have failed to load, or don't exist. */
export function Footer({
  data,
  refreshState,
  onFooterRefresh,
  initialNumToRender = 10,
  footerRefreshingText = '数据加载中…',
  footerFailureText = '点击重新加载',
  footerNoMoreDataText = '没有更多数据了',
  footerRefreshingComponent,
  footerFailureComponent,
  footerNoMoreDataComponent,
}: FooterProps) {
  switch (refreshState) {
    case RefreshState.Idle:
      return <FooterLine text="" />;
    case RefreshState.FooterRefreshing:
      return footerRefreshingComponent ?? <FooterLine text={footerRefreshingText} isLoading />;
    case RefreshState.NoMoreData:
      return (
        footerNoMoreDataComponent ?? <FooterLine text={data.length >= initialNumToRender ? footerNoMoreDataText : ''} />
      );
    case RefreshState.Failure:
      if (data.length === 0) return null;
      return (
        <Pressable onPress={() => onFooterRefresh?.(RefreshState.FooterRefreshing)}>
          {footerFailureComponent ?? <FooterLine text={footerFailureText} />}
        </Pressable>
      );
    default:
      return null;
  }
}

export function FooterLine({ text, isLoading }: { text: string; isLoading?: boolean }) {
  return (
    <View style={styles.line}>
      {isLoading && <Spinner color="#888888" />}
      <Text color="gray300" fontSize={12}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { height: 44, padding: 10, gap: 7, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
