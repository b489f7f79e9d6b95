import { px } from '#/theme';
import { Box, type BoxProps } from './Box';
import { Button } from './Button';
import { ErrorPicture } from './ErrorPicture';
import { Text } from './Text';

type Props = BoxProps & {
  text?: string;
  onRetry: () => void;
  isRetrying?: boolean;
  /** Leaves out the picture, where there is little room. */
  isSmall?: boolean;
};

/** The default text. */
export const NO_DATA = '数据获取失败！';

/** Shown when something couldn't be loaded or rendered, with a button to try again. */
export function ErrorBlock({ text, onRetry, isRetrying, isSmall = false, ...box }: Props) {
  return (
    <Box flex={1} alignItems="center" justifyContent="center" padding={isSmall ? 'x2' : 'x6'} {...box}>
      {!isSmall && <ErrorPicture />}
      <Text variant="p1" color="gray400" textAlign="center" marginTop="x2" marginBottom={isSmall ? 'x2' : 'x5'}>
        {text || NO_DATA}
      </Text>
      <Button
        title="点击重试"
        loading={isRetrying}
        borderRadius={px(19)}
        style={{ paddingHorizontal: px(28) }}
        onPress={onRetry}
      />
    </Box>
  );
}
