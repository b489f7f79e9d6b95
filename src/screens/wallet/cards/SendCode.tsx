import { useState } from 'react';
import { useAction } from '#/components/requests/useAction';
import { Button, toast } from '#/kit';
import { sendSms } from '#/screens/wallet/requests/sms';
import { useTime } from '#/services/useTime';
import { px } from '#/theme';
import { platformTime } from '#/utils/platformTime';
import { isMobile } from '#/utils/text';

/** How long it takes until another code can be sent, in s. */
const PAUSE = 60;

/** Sends a code by SMS, at most once a minute. */
export function SendCode({ mobile }: { mobile: string }) {
  const [sentAt, setSentAt] = useState(0);
  const left = useTime((now) => Math.max(0, Math.ceil(PAUSE - (now - sentAt) / 1000)));
  const sending = useAction(() => sendSms({ reCode: '86', mobile, userType: 1 }), {
    success: '验证码已发送',
    updatesCache: () => setSentAt(platformTime()), // nothing on the page has to reload
  });
  const send = () => (isMobile(mobile) ? void sending.run() : toast.middle('请输入正确的手机号码'));
  return (
    <Button
      title={left > 0 ? `重新获取${left}s` : '获取验证码'}
      type={left > 0 ? 'secondary' : 'primary'}
      size="small"
      width={px(108)}
      loading={sending.isBusy && left === 0}
      disabled={left > 0}
      onPress={send}
    />
  );
}
