import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useInFront } from '#/components/navigation/useInFront';
import { useReturn } from '#/components/navigation/useReturn';
import { useRequest } from '#/components/requests/useRequest';
import { weeklySignIn } from '#/screens/point/requests';
import { reportTask } from '#/services/reportTask';
import { today } from '#/services/useToday';
import { accountKey, userStore } from '#/store/userStore';

/** Who is signed in for which day, or is just being: no other page does it again. */
const signed = new Set<string>();

/**
 * The days of the week. Today signs itself in as soon as the user sees a page that knows it isn't: nobody presses for it.
 * Where that has failed, `isMissed` offers to make up for today, and coming back to the page tries again.
 */
export function useSignIn() {
  const week = useRequest(weeklySignIn, []);
  const account = userStore(accountKey);
  const isInFront = useInFront();
  const [isMissed, setIsMissed] = useState(false);
  const tried = useRef('');
  useReturn(() => {
    tried.current = '';
  });

  const signIn = useEffectEvent(async () => {
    const due = week.data?.find(({ isToday, isFinish }) => isToday === 1 && isFinish === 0);
    const key = `${account} ${today()}`;
    if (!due || signed.has(key) || tried.current === key) return;
    signed.add(key);
    tried.current = key;
    setIsMissed(false);
    const score = await reportTask('sign', { signNumb: 0, signDays: due.signNumb ?? 0 });
    if (!score) signed.delete(key);
    setIsMissed(!score);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each answer may be the first of a new day
  useEffect(() => {
    if (isInFront) void signIn();
  }, [isInFront, week.answeredAt]);

  return { week, isMissed };
}
