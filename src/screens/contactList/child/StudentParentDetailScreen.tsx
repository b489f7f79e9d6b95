import { commonImages } from '#/assets/images/common';
import { contactListImages } from '#/assets/images/contactList';
import { call } from '#/components/controls/call';
import { pickOption } from '#/components/controls/picker/pickOption';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { useRequest } from '#/components/requests/useRequest';
import { Button, KeyboardScrollView, ListRow, ListSection, TextInput } from '#/kit';
import { relieveFamilyRelation } from '#/screens/circleOfFriends/requests';
import { freeRelations, relationsOf } from '#/screens/contactList/fields/relations';
import { PersonBanner } from '#/screens/contactList/PersonBanner';
import { getParentDetail, updateParent } from '#/screens/contactList/requests/parents';
import { getStudentDetail } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { themeColors } from '#/theme';
import { isTeacher } from '#/utils/build';
import { relationsFilter } from '#/utils/codeTables';
import { parseTime } from '#/utils/dates';
import { isMobile } from '#/utils/text';

/** `relationIds`: the relations that the family has already. A link doesn't pass them: then the page loads them. */
type Params = { id: Id; studentId: Id; relationIds: string[] };

/** A relative of a child. Staff can change the phone number and the relation, or remove the relative from the family. */
export function StudentParentDetailScreen({ route }: ScreenProps<'ContactStack', Params>) {
  const { id = '', studentId = '', relationIds } = route.params ?? {};
  const child = useRequest(getStudentDetail, [studentId], { when: isTeacher && !relationIds });
  const { record, change, submit, isBusy } = useRecordForm({
    empty: { name: '', mobile: '', relation: '' as Id, isFirst: 0, lastLoginTime: 0, className: '' },
    record: {
      question: getParentDetail,
      args: [{ id, studentId }],
      read: ({ classInfo, ...member }) => ({ ...member, className: classInfo?.className }),
    },
    check: ({ mobile, relation }) => {
      if (!isMobile(mobile)) return '请输入正确的手机号码';
      return relation ? undefined : '请选择家长与小孩的关系';
    },
    save: ({ name, isFirst, relation, mobile }) =>
      updateParent({ id, name, reCode: '86', isFirst, stuId: studentId, relation, mobile }),
    unsaved: '家长信息尚未保存',
    success: '保存成功',
    closes: true,
  });

  const removal = useAction(() => relieveFamilyRelation({ id, sid: studentId }), {
    confirms: {
      title: '提示',
      content: '若家长被删除,该账号下所购买的所有付费视频、付费功能的使用权益都将被清空且无法恢复!',
    },
    success: '删除成功',
    closes: true,
  });

  const chooseRelation = async (current: Id) => {
    let taken = relationIds;
    if (!taken) {
      const family = child.data ?? (await child.reload());
      if (!family) return; // the error has been shown
      taken = relationsOf(family);
    }
    const chosen = await pickOption('请选择与宝贝的关系', freeRelations([], taken), current);
    if (chosen) change({ relation: chosen });
  };

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={record}>
        {({ name, mobile, relation, className, lastLoginTime }) => (
          <>
            <KeyboardScrollView>
              <PersonBanner
                background={contactListImages.parentBgIcon}
                picture={commonImages.babyHeaderIcon}
                name={name}
              />
              <ListSection>
                <ListRow
                  title="手机号"
                  right={
                    <TextInput
                      value={mobile}
                      onChangeText={(text) => change({ mobile: text })}
                      editable={isTeacher}
                      placeholder="请输入手机号"
                      keyboardType="number-pad"
                      maxLength={11}
                      textAlign="right"
                    />
                  }
                  onPress={() => call(mobile)}
                />
                <ListRow
                  title="角色"
                  value={relationsFilter(relation)}
                  hasArrow
                  onPress={isTeacher ? () => chooseRelation(relation) : undefined}
                />
                <ListRow title="班级" value={className} />
                <ListRow title="最后登陆时间" value={parseTime(lastLoginTime)} />
              </ListSection>
            </KeyboardScrollView>
            {isTeacher && (
              <BottomBar>
                <Button
                  size="large"
                  title="删除"
                  loading={removal.isBusy}
                  onPress={() => removal.run()}
                  style={{ backgroundColor: themeColors.dangerColor }}
                />
                <Button size="large" title="保存" loading={isBusy} onPress={submit} />
              </BottomBar>
            )}
          </>
        )}
      </Loaded>
    </Container>
  );
}
