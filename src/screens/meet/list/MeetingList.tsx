/*
 * Shows the meetings in three tabs, with a header button that opens `CreateScreen` without a
 * `meetingId`, for a new meeting.
 */
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { TabView } from '#/kit';
import { themeColors } from '#/theme';
import { MeetingItem } from './MeetingItem';

/** The meetings that the user was invited to, or invites to. */
export function MeetingList({ navigation }: ScreenProps<'MeetStack'>) {
  useHeaderButton('发起', () => navigation.navigate('CreateScreen'), { type: 'primary' });
  return (
    <Container backgroundColor={themeColors.gray50}>
      <TabView routes={tabs} animationEnabled={false} renderScene={({ type }) => <MeetingItem type={type} />} />
    </Container>
  );
}

/**
 * `type` is a filter for the request and differs from a meeting's own `status`: 2 selects ended
 * meetings here, but marks a running one in `statusInfos`.
 */
const tabs = [
  { key: 'keys1', title: '全部', type: 0 },
  { key: 'keys2', title: '未开始', type: 1 },
  { key: 'keys3', title: '已结束', type: 2 },
];
