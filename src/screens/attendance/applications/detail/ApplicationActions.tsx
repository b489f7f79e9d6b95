import { BottomBar } from '#/components/page/BottomBar';
import { useAction } from '#/components/requests/useAction';
import { Button, confirm, prompt } from '#/kit';
import { kinds } from '#/screens/attendance/applications/applicationStatus';
import type { Id } from '#/services/serviceAddresses';
import type { Application } from './application';

export type ApplicationHandlers = {
  /** Withdraws the application, or ends the leave. */
  undo: (data: { id: Id }) => Promise<unknown>;
  /** Approves or refuses the application. `rejectReason` is null if no reason is given. */
  decide: (id: Id, isAgreed: boolean, rejectReason: string | null) => Promise<unknown>;
};

type Props = ApplicationHandlers & { application: Application; onDone: () => void };

/** The buttons for what the user can do with the application now. */
export function ApplicationActions({ application: { id, type, action }, undo, decide, onDone }: Props) {
  const { run } = useAction((send: () => Promise<unknown>) => send(), { next: onDone });
  const { name, reasonHint } = type === kinds.leave ? leave : fillCard;

  const confirmAndSend = (content: string, send: () => Promise<unknown>, confirmText?: string) => () =>
    confirm({ title: '提示', content, confirmText, onConfirm: () => run(send) });
  const refuse = () =>
    prompt({
      title: '提示',
      content: `确定拒绝该${name}申请?`,
      placeholder: reasonHint,
      rows: 3,
      maxLength: 500,
      confirmText: '确认',
      onConfirm: (reason) => run(() => decide(id, false, reason || null)),
    });

  if (action === 'withdraw') {
    return (
      <BottomBar>
        <Button
          size="large"
          title={`撤销${name}申请`}
          style={{ backgroundColor: '#fc8d0a' }}
          onPress={confirmAndSend(`确定撤销${name}申请?`, () => undo({ id }))}
        />
      </BottomBar>
    );
  }
  if (action === 'end') {
    return (
      <BottomBar>
        <Button size="large" title="销假" onPress={confirmAndSend('确定将该请假单销假?', () => undo({ id }))} />
      </BottomBar>
    );
  }
  if (action === 'decide') {
    return (
      <BottomBar>
        <Button size="large" type="secondary" title="拒绝" onPress={refuse} />
        <Button
          size="large"
          title="同意"
          onPress={confirmAndSend(`确定同意该${name}申请`, () => decide(id, true, null), '确认')}
        />
      </BottomBar>
    );
  }
  return null;
}

const leave = { name: '请假', reasonHint: '请填写拒绝原因' };
const fillCard = { name: '补卡', reasonHint: '请填写驳回理由' };
