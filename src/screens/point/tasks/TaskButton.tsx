import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Spinner } from '#/kit';
import { px } from '#/theme';

type Props = { title: string; isFinished?: boolean; isBusy?: boolean; onPress?: () => void };

/** Opens a task, or shows that it is done. */
export function TaskButton({ title, isFinished = false, isBusy = false, onPress }: Props) {
  if (isBusy)
    return (
      <View style={styles.busy}>
        <Spinner size={px(18)} />
      </View>
    );
  return (
    <Button
      title={title}
      disabled={isFinished}
      disabledColors={['#EEEEEE', '#EEEEEF']}
      width="auto"
      height={px(24)}
      borderRadius={px(12)}
      textStyle={[styles.text, isFinished && styles.finished]}
      style={styles.button}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  button: { minWidth: px(64), paddingHorizontal: px(8) },
  busy: { width: px(64), height: px(24), alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: px(12) },
  finished: { color: '#999' },
});
