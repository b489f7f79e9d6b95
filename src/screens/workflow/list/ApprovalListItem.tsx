import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Description } from '#/components/designedForms/Description';
import { navigate } from '#/components/navigation/navigate';
import { AuthorLine } from '#/components/page/AuthorLine';
import { ListCard } from '#/components/page/ListCard';
import { Tag, Text } from '#/kit';
import type { ApprovalItem } from '#/screens/workflow/requests/lists';
import { settings } from '#/settings';
import { px } from '#/theme';
import { ApprovalStatusBadge } from './ApprovalStatusBadge';
import {
  type ApprovalListType,
  answersOf,
  approvalLists,
  getApprovalListModelKind,
  getCurrentHandlerText,
} from './approvalItem';

type Props = { type: ApprovalListType; item: ApprovalItem };

/** One application; a tap opens it, with the buttons for what the user may do in this list. */
export const ApprovalListItem = memo(function ApprovalListItem({ type, item }: Props) {
  const { instanceId, taskId } = item;
  const hasBadge = type !== approvalLists.toDo;
  const currentStep = getCurrentHandlerText(item);
  // Not `useNavigation`: the review inbox also shows this list, outside this feature's stack.
  const open = () => navigate('WorkflowStack', { screen: 'SubmitDetailScreen', params: { instanceId, taskId, type } });

  return (
    <ListCard onPress={open}>
      <View style={[styles.title, hasBadge && styles.besideBadge]}>
        <Text variant="h2" numberOfLines={1} style={{ flexShrink: 1 }}>
          {item.title || item.modelName || '审批申请'}
        </Text>
        {getApprovalListModelKind(item) === 'BUSINESS' && <Tag text="业务" kind="success" />}
      </View>
      <Summary item={item} />
      {currentStep && (
        <Text variant="p3" color="gray300" numberOfLines={1}>
          {currentStep}
        </Text>
      )}
      <AuthorLine avatar={item.avatar || noAvatar} userName={item.userName || '未知发起人'} time={item.createTime} />
      {hasBadge && <ApprovalStatusBadge status={item.status} />}
    </ListCard>
  );
});

function Summary({ item }: { item: ApprovalItem }) {
  const kind = getApprovalListModelKind(item);
  if (kind === 'CUSTOM') return <Description {...answersOf(item)} />;
  return (
    <Text variant="p3" color="gray300" numberOfLines={1}>
      {kind === 'BUSINESS' ? item.businessCode || '固定业务审批' : '审批来源暂不可识别'}
    </Text>
  );
}

const noAvatar = `${settings.mediaUrl}/production/app/avatar/app_avatar_student_girl.png`;

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: px(6) },
  besideBadge: { paddingRight: px(48) },
});
