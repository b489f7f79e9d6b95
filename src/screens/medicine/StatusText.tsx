import { Text } from '#/kit';
import { readableColor } from '#/theme';
import { statusInfo } from './doseStatus';

export function StatusText({ status }: { status: number }) {
  const { text, color } = statusInfo[status] ?? {};
  return (
    <Text variant="p2" style={color && { color: readableColor(color) }}>
      {text}
    </Text>
  );
}
