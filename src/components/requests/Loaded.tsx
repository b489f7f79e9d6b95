import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '#/components/page/Loading';
import { ErrorBlock } from '#/kit';
import { px } from '#/theme';
import { useAnswers } from './useAnswers';
import type { RequestState } from './useRequest';

type Props<Answer> = {
  request: RequestState<Answer>;
  /** For a part of a page, with little room. */
  isSmall?: boolean;
  /** Said where it failed, in place of the usual words. What the platform says goes before. */
  failure?: string;
  children: (answer: Answer) => ReactNode;
};

/**
 * Draws what `useRequest` has answered. Until then it says that it loads, and after a failure offers to try again. A
 * question that repeats itself changes neither.
 */
export function Loaded<Answer>({ request, isSmall, failure, children }: Props<Answer>) {
  const { data, hasFailed, refusal, reload } = request;
  const answers = useAnswers();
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
  // The rest of the page can be used meanwhile.
  part: { flex: 1, alignSelf: 'stretch', minHeight: px(64) },
});
