import { Tag } from '#/kit';
import { useTime } from '#/services/useTime';
import { endOf } from './endOf';

/** A tag in the corner of a contract that ends soon or has ended. */
export function EndTag({ endTime }: { endTime?: number }) {
  const end = useTime((now) => endOf(endTime, now) ?? '');
  if (end === '') return null;
  return end === 'soon' ? (
    <Tag corner="left" kind="warning" text="即将到期" />
  ) : (
    <Tag corner="left" kind="grey" text="已到期" />
  );
}
