import { ScrollView, StyleSheet, View } from 'react-native';
import { ImagePreview } from '#/components/media/ImagePreview';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { type RequestState, useRequest } from '#/components/requests/useRequest';
import { Button, confirm, Picture, Pressable, prompt, Text } from '#/kit';
import { announceAttendanceChange } from '#/screens/attendance/attendanceChange';
import { setMeRead } from '#/screens/attendance/requests/applications';
import type { Id } from '#/services/serviceAddresses';
import { hairlineWidth, px, themeColors } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';
import { ApplicationHead } from './ApplicationHead';
import { kinds } from './applicationStatus';
import { CheckFlow, type CheckFlowNode } from './CheckFlow';
import { Facts } from './Facts';

/** A leave or a fill-card, as its page shows it. */
export type Application = {
  id: Id;
  type: number;
  status: number;
  username: string;
  className: string;
  avatar: string;
  facts: (readonly [label: string, text: string])[];
  picture: string;
  /** How many fill-cards the applicant has asked for this month. */
  monthCount?: number;
  flow: CheckFlowNode[];
  /** What its viewer can do now: take it back, pass or refuse it, or end a leave that has been approved. */
  offer?: 'withdraw' | 'decide' | 'end';
};

type Deeds = {
  /** Withdraws the application, or ends the leave. */
  undo: (data: { id: Id }) => Promise<unknown>;
  /** With the reason of a refusal, if there is one. */
  decide: (id: Id, isAgreed: boolean, rejectReason: string | null) => Promise<unknown>;
};

type Props = Deeds & {
  /** Missing until it has been read. */
  request: RequestState<Application>;
  /** Of a copy, which is read by being opened. */
  copyId?: Id;
};

/** One application with all that has become of it. */
export function ApplicationPage({ request, copyId = '', ...deeds }: Props) {
  useRequest(setMeRead, [{ copyId }], { when: Boolean(copyId) });
  // What was read before a failure may offer what has been done already.
  const current = request.hasFailed ? { ...request, data: undefined } : request;
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={current}>
        {(application) => (
          <>
            <ScrollView contentContainerStyle={styles.page}>
              <View style={styles.card}>
                <ApplicationHead {...application} />
                <View style={styles.divider} />
                <Facts facts={application.facts} />
                {application.picture !== '' && <Attachment url={application.picture} />}
                {application.monthCount !== undefined && (
                  <Text variant="p2" color="gray300">
                    本月已申请<Text color="dangerColor">{application.monthCount}</Text>次补卡
                  </Text>
                )}
              </View>
              <View style={styles.card}>
                <CheckFlow dataList={application.flow} type={application.type} />
              </View>
            </ScrollView>
            <Actions {...deeds} application={application} reload={request.reload} />
          </>
        )}
      </Loaded>
    </Container>
  );
}

const Attachment = ({ url }: { url: string }) => (
  <Pressable
    aria-label="查看图片"
    style={styles.picture}
    onPress={() => ImagePreview.show({ images: [{ url }], currentIndex: 0 })}
  >
    <Picture uri={imageThumbnail(url, 250, 250)} width={px(72)} height={px(72)} radius={px(8)} />
  </Pressable>
);

type ActionsProps = Deeds & { application: Application; reload: () => Promise<unknown> };

function Actions({ application: { id, type, offer }, undo, decide, reload }: ActionsProps) {
  const decision = async (send: () => Promise<unknown>) => {
    try {
      await send();
    } finally {
      await reload(); // the same buttons would offer it again, also where somebody else was faster
    }
  };
  const { run } = useAction(decision, { next: announceAttendanceChange });
  const { name, reasonHint } = type === kinds.leave ? leave : fillCard;

  const ask = (content: string, send: () => Promise<unknown>, confirmText?: string) => () =>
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

  if (offer === 'withdraw') {
    return (
      <BottomBar>
        <Button
          size="large"
          title={`撤销${name}申请`}
          style={{ backgroundColor: '#fc8d0a' }}
          onPress={ask(`确定撤销${name}申请?`, () => undo({ id }))}
        />
      </BottomBar>
    );
  }
  if (offer === 'end') {
    return (
      <BottomBar>
        <Button size="large" title="销假" onPress={ask('确定将该请假单销假?', () => undo({ id }))} />
      </BottomBar>
    );
  }
  if (offer === 'decide') {
    return (
      <BottomBar>
        <Button size="large" type="secondary" title="拒绝" onPress={refuse} />
        <Button
          size="large"
          title="同意"
          onPress={ask(`确定同意该${name}申请`, () => decide(id, true, null), '确认')}
        />
      </BottomBar>
    );
  }
  return null;
}

const leave = { name: '请假', reasonHint: '请填写拒绝原因' };
const fillCard = { name: '补卡', reasonHint: '请填写驳回理由' };

const styles = StyleSheet.create({
  page: { padding: px(12), gap: px(12) },
  card: { padding: px(16), gap: px(12), borderRadius: px(12), backgroundColor: '#fff' },
  divider: { height: hairlineWidth, backgroundColor: themeColors.gray100 },
  picture: { alignSelf: 'flex-start' },
});
