import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { push } from '#/components/navigation/navigate';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { Avatar, Icon, Pressable, ScrollView, SheetHeader, Text } from '#/kit';
import { getFamilyMembers, giftFamilyMembers, type VipFamilyMember } from '#/screens/member/requests/giftCards';
import { Analytics } from '#/services/analytics/Analytics';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { defaultAvatar } from '#/utils/build';

/** Chooses who of the family gets the card. Only people without a membership are listed. */
export function FriendSelector({ cardId, onClose }: { cardId: Id; onClose: () => void }) {
  const family = useRequest(getFamilyMembers, []);
  const [chosenId, setChosenId] = useState<Id>();
  const friends = (family.data ?? []).filter(({ isVip }) => !isVip);
  const chosen = friends.find(({ id }) => id === chosenId);
  const giving = useAction(({ id }: VipFamilyMember) => giftFamilyMembers({ toUserId: id, cardId }), {
    next: () => {
      Analytics.track('vip_center_freevip_giveaway_success', { relation: chosen?.name });
      onClose();
    },
  });
  const choose = ({ id, name }: VipFamilyMember) => {
    Analytics.track('vip_center_freevip_selectgiver_click', { relation: name });
    setChosenId(id);
  };
  const invite = () => {
    onClose();
    push('FriendsStack', { screen: 'IndexScreen' });
  };
  return (
    <View>
      <SheetHeader
        title="选择赠送亲友"
        confirmText="确认"
        isDisabled={!chosen || giving.isBusy}
        onCancel={onClose}
        onConfirm={() => chosen && void giving.run(chosen)}
      />
      <ScrollView style={styles.list}>
        <View style={styles.friends}>
          <Loaded request={family} isSmall>
            {() =>
              friends.length > 0 ? (
                <View role="radiogroup">
                  {friends.map((friend) => (
                    <Pressable
                      key={friend.id}
                      role="radio"
                      aria-checked={friend === chosen}
                      onPress={() => choose(friend)}
                      style={[styles.row, friend === chosen && styles.chosen]}
                    >
                      <Avatar uri={friend.avatar || defaultAvatar} size={px(40)} />
                      <Text variant="p1" numberOfLines={1} style={styles.name}>
                        {friend.name}
                      </Text>
                      {friend === chosen && <View style={styles.dot} />}
                    </Pressable>
                  ))}
                </View>
              ) : (
                <Text variant="p1" color="gray300" style={styles.empty}>
                  您还没有邀请亲友，快去添加亲友吧！
                </Text>
              )
            }
          </Loaded>
        </View>
        <Pressable onPress={invite} style={styles.row}>
          <View style={styles.add}>
            <Icon name="plus" size={px(20)} color={themeColors.gray400} />
          </View>
          <Text variant="p1">添加亲友</Text>
        </Pressable>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { maxHeight: px(360) },
  friends: { minHeight: px(100) }, // room for the loading indicator
  row: { flexDirection: 'row', alignItems: 'center', gap: px(12), minHeight: px(60), paddingHorizontal: px(16) },
  chosen: { backgroundColor: themeColors.gray50 },
  name: { flex: 1 },
  dot: { width: px(10), height: px(10), borderRadius: px(5), backgroundColor: themeColors.primary200 },
  empty: { padding: px(24), textAlign: 'center' },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    width: px(40),
    height: px(40),
    borderRadius: px(20),
    backgroundColor: themeColors.gray50,
  },
});
