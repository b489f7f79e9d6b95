import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useInFront } from '#/components/navigation/useInFront';
import { useOnReturn } from '#/components/navigation/useOnReturn';
import { useRequest } from '#/components/requests/useRequest';
import { weeklySignIn } from '#/screens/point/requests';
import { reportTask } from '#/services/reportTask';
import { today } from '#/services/useToday';
import { accountKey, userStore } from '#/store/userStore';

/** Accounts and days that have signed in, or whose request is in flight, so that no other page signs in again. */
const signed = new Set<string>();

/**
 * The week's sign-ins. Signs in for today by itself, as soon as the page is in front and the week has loaded. If that fails,
 * `isMissed` offers to make up for today, and coming back to the page tries again.
 */
export function useSignIn() {
  const week = useRequest(weeklySignIn, []);
  const account = userStore(accountKey);
  const isInFront = useInFront();
  const [isMissed, setIsMissed] = useState(false);
  const tried = useRef('');
  useOnReturn(() => {
    tried.current = '';
  });

  const signIn = useEffectEvent(async () => {
    const dueDay = week.data?.find(({ isToday, isFinish }) => isToday === 1 && isFinish === 0);
    const key = `${account} ${today()}`;
    if (!dueDay || signed.has(key) || tried.current === key) return;
    signed.add(key);
    tried.current = key;
    setIsMissed(false);
    const score = await reportTask('sign', { signNumb: 0, signDays: dueDay.signNumb ?? 0 });
    if (!score) signed.delete(key);
    setIsMissed(!score);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs after each answer, which may be the first of a new day
  useEffect(() => {
    if (isInFront) void signIn();
  }, [isInFront, week.answeredAt]);

  return { week, isMissed };
}
