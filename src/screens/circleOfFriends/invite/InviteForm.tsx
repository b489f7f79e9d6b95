import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { circleOfFriendsImages } from '#/assets/images/circleOfFriends';
import type { Navigation } from '#/components/navigation/routes';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { Title } from '#/components/page/Title';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { Button, KeyboardScrollView, Pressable, Text } from '#/kit';
import { batchParent, type FamilyInviteResult } from '#/screens/circleOfFriends/requests';
import { reportTask } from '#/services/reportTask';
import type { Id } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { px, themeColors, unitWidth } from '#/theme';
import { checkInvited, invitedOf, type Numbers } from './invitedNumbers';
import { NumberRow } from './NumberRow';
import { openContacts } from './openContacts';

type Props = {
  /** The relations for which the child has no relative yet. */
  relations: readonly number[];
  /** A number from the phone's contacts. It is filled in only once, so that it never overwrites a later correction. */
  picked?: { phone?: string; invitedId?: Id };
  onPickedUsed: () => void;
  onInvited: (results: FamilyInviteResult[]) => void;
};

/** How many rows are shown at first. */
const ROWS_AT_FIRST = 7;

export function InviteForm({ relations, picked: { phone, invitedId } = {}, onPickedUsed, onInvited }: Props) {
  const navigation = useNavigation<Navigation<'FriendsStack'>>();
  const { studentId, studentName } = userStore();
  const [isExpanded, setIsExpanded] = useState(false);
  const hasMore = relations.length > ROWS_AT_FIRST && !isExpanded;
  const { form, change, submit, isBusy, isChanged } = useRecordForm({
    empty: Object.fromEntries(relations.map((relation) => [relation, ''])) as Numbers,
    check: (numbers) => checkInvited(invitedOf(relations, numbers)),
    save: (numbers) =>
      batchParent({ sid: studentId, name: studentName, parentList: invitedOf(relations, numbers), source: 4 }),
    unsaved: '', // see `useUnsavedChanges` below
    creates: false, // sending it twice is harmless: a relative joins the family only once
    next(results) {
      void reportTask('flower_invite_family');
      onInvited(results);
    },
  });
  // Counts only relations that still have a row: somebody else may have invited the relative meanwhile.
  useUnsavedChanges(isChanged && invitedOf(relations, form).length > 0, '手机号尚未提交');

  const fill = useEffectEvent((relation: Id, number: string) => {
    change({ [relation]: number });
    onPickedUsed();
  });
  useEffect(() => {
    if (phone && invitedId) fill(invitedId, phone);
  }, [phone, invitedId]);

  return (
    <KeyboardScrollView contentContainerStyle={styles.page}>
      <Text variant="p4" color="gray400" style={styles.notice}>
        为了避免漏接、误接、甚至出现拐卖等安全事故，建议 添加多个联系人，若出现孩子意外走失时，能够提供给
        公安系统进行大数据比对，增加孩子找回的可能性。
      </Text>
      {relations.length === 0 ? (
        <View style={[styles.card, styles.full]}>
          <Image source={circleOfFriendsImages.FriendsFullBg} style={styles.picture} />
          <Text variant="h2">宝贝的亲友团已满</Text>
        </View>
      ) : (
        <>
          <Title name="邀请亲友" />
          <View style={styles.card}>
            {(hasMore ? relations.slice(0, ROWS_AT_FIRST) : relations).map((relation) => (
              <NumberRow
                key={relation}
                relation={relation}
                value={form[relation] ?? ''}
                onChange={(number) => change({ [relation]: number })}
                onContacts={() =>
                  void openContacts(() => navigation.navigate('MobilePhoneContactsScreen', { invitedId: relation }))
                }
              />
            ))}
            {hasMore && (
              <Pressable aria-label="显示全部亲友" style={styles.more} onPress={() => setIsExpanded(true)}>
                <Image source={circleOfFriendsImages.FriendsMore} style={styles.arrow} />
              </Pressable>
            )}
          </View>
          <View style={styles.submit}>
            <Button size="large" title={isBusy ? '加载中...' : '提交'} loading={isBusy} onPress={submit} />
          </View>
        </>
      )}
    </KeyboardScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: px(24) },
  notice: { padding: 30 * unitWidth, paddingBottom: 10 * unitWidth, lineHeight: 38 * unitWidth },
  card: {
    marginHorizontal: 24 * unitWidth,
    borderRadius: 24 * unitWidth,
    overflow: 'hidden',
    backgroundColor: themeColors.white,
  },
  full: { alignItems: 'center', gap: 30 * unitWidth, marginTop: 20 * unitWidth, paddingVertical: 70 * unitWidth },
  picture: { width: 360 * unitWidth, height: 240 * unitWidth },
  more: { alignItems: 'center', justifyContent: 'center', height: 80 * unitWidth },
  arrow: { width: 36 * unitWidth, height: 36 * unitWidth },
  submit: { margin: 24 * unitWidth, marginTop: 48 * unitWidth },
});
