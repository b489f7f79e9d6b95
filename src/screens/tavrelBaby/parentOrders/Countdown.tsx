import { useEffect, useEffectEvent } from 'react';
import { Text } from '#/kit';
import { useTime } from '#/services/useTime';
import { themeColors } from '#/theme';
import { toHHMMSS } from '#/utils/toHHMMSS';

type Props = {
  /** In ms. */
  end: number;
  /** Called once, when the time is over. */
  callback: () => void;
};

/** How long an order can still be paid. */
export function Countdown({ end, callback }: Props) {
  const left = useTime((now) => Math.max(-1, Math.ceil((end - now) / 1000)));
  const isOver = left < 0; // "00:00" is shown for a second first
  const onEnd = useEffectEvent(callback);
  useEffect(() => {
    if (isOver) onEnd();
  }, [isOver]);
  return (
    <Text role="timer" variant="h3" style={{ color: themeColors.textColor, fontVariant: ['tabular-nums'] }}>
      支付剩余时间：{toHHMMSS(Math.max(left, 0))}
    </Text>
  );
}
