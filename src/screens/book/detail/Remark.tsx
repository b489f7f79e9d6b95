import { useEffect, useEffectEvent } from 'react';
import { BottomBar } from '#/components/page/BottomBar';
import { Text, toast } from '#/kit';

/** Says why nothing can be done with a scanned book. The text stays on the page too, as the toast is easily missed. */
export function Remark({ text }: { text: string }) {
  const showToast = useEffectEvent(() => toast.middle(text));
  useEffect(() => showToast(), []);
  return (
    <BottomBar>
      <Text variant="p1" color="gray300" textAlign="center">
        {text}
      </Text>
    </BottomBar>
  );
}
