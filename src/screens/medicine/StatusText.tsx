import { Text } from '#/kit';
import { readableColor } from '#/theme';
import { statusLook } from './doseStatus';

export function StatusText({ status }: { status: number }) {
  const { text, color } = statusLook[status] ?? {};
  return (
    <Text variant="p2" style={color && { color: readableColor(color) }}>
      {text}
    </Text>
  );
}
