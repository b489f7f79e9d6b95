import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '#/components/page/Loading';
import { ErrorBlock } from '#/kit';
import { px } from '#/theme';
import { useAnswerCache } from './useAnswerCache';
import type { RequestState } from './useRequest';

type Props<Answer> = {
  request: RequestState<Answer>;
  /** For a part of a page, with little room. */
  isSmall?: boolean;
  /** Shown after a failure in place of the default text, unless the platform has given a reason. */
  failure?: string;
  children: (answer: Answer) => ReactNode;
};

/**
 * Renders the answer of a `useRequest`. Shows a spinner until it has loaded, and a retry button after a failure. When the
 * answer reloads, the old one stays visible.
 */
export function Loaded<Answer>({ request, isSmall, failure, children }: Props<Answer>) {
  const { data, hasFailed, refusal, reload } = request;
  const answers = useAnswerCache();
  const [isRetried, setIsRetried] = useState(false);
  const retry = () => {
    setIsRetried(true);
    void answers.retry(reload).finally(() => setIsRetried(false));
  };
  if (data !== undefined) return children(data);
  if (hasFailed && !isRetried) return <ErrorBlock isSmall={isSmall} text={refusal || failure} onRetry={retry} />;
  if (!isSmall) return <Loading />;
  return (
    <View style={styles.part}>
      <Loading />
    </View>
  );
}

const styles = StyleSheet.create({
  // `Loading` covers its parent: this one keeps the rest of the page usable.
  part: { flex: 1, alignSelf: 'stretch', minHeight: px(64) },
});
