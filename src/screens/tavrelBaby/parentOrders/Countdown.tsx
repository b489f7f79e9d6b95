import { useEffect, useEffectEvent } from 'react';
import { Text } from '#/kit';
import { useTime } from '#/services/useTime';
import { themeColors } from '#/theme';
import { toHHMMSS } from '#/utils/toHHMMSS';

type Props = {
  /** In ms. */
  end: number;
  /** Called once, when it has run out. */
  callback: () => void;
};

/** How long an order can still be paid. */
export function Countdown({ end, callback }: Props) {
  const left = useTime((now) => Math.max(-1, Math.ceil((end - now) / 1000)));
  const isOver = left < 0; // "00:00" can be read for a second
  const runOut = useEffectEvent(callback);
  useEffect(() => {
    if (isOver) runOut();
  }, [isOver]);
  return (
    <Text role="timer" variant="h3" style={{ color: themeColors.textColor, fontVariant: ['tabular-nums'] }}>
      支付剩余时间：{toHHMMSS(Math.max(left, 0))}
    </Text>
  );
}
