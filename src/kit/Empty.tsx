import type { ReactNode } from 'react';
import { Image } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Box, type BoxProps } from './Box';
import { Text } from './Text';

type Props = BoxProps & {
  emptyText?: ReactNode;
  /** Replaces the default picture. */
  customImg?: ReactNode;
};

/** Shown when a list or a page has no content. */
export function Empty({ emptyText = '暂无数据', customImg, ...box }: Props) {
  return (
    <Box testID="empty" flex={1} alignItems="center" justifyContent="center" {...box}>
      {customImg ?? (
        <Image source={commonImages.noContentImage} resizeMode="contain" style={{ width: 140, height: 140 }} />
      )}
      {typeof emptyText === 'string' ? (
        <Text variant="p1" color="gray300" style={{ textAlign: 'center' }}>
          {emptyText}
        </Text>
      ) : (
        emptyText
      )}
    </Box>
  );
}
