import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Modal, ScrollView, Text } from '#/kit';
import { CloseCross } from '#/screens/circleOfFriends/CloseCross';
import type { FamilyInviteResult } from '#/screens/circleOfFriends/requests';
import { themeColors, unitWidth } from '#/theme';
import { relationsFilter } from '#/utils/codeTables';

type Props = { results: readonly FamilyInviteResult[]; onClose: () => void };

/** Shows the result of the invitation for each relative. It contains passwords, so its screen must never be `isPublic`. */
export function InviteResults({ results, onClose }: Props) {
  const failed = results.filter(({ reason }) => reason);
  const added = results.filter(({ reason }) => !reason);
  return (
    <Modal visible={results.length > 0} onClose={onClose}>
      <View style={styles.card}>
        <CloseCross onPress={onClose} />
        <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
          {failed.length === 0 && <Image source={commonImages.checkedFillIcon} style={styles.check} />}
          {failed.length > 0 && (
            <Group title="添加失败">
              {failed.map(({ relation, mobile, reason }) => (
                <Result
                  key={relation}
                  title={`${relationsFilter(relation)}${mobile}添加失败`}
                  text={`原因:${reason}`}
                />
              ))}
            </Group>
          )}
          {added.length > 0 && (
            <Group title="添加成功" isCentred={failed.length === 0}>
              {added.map(({ relation, mobile, pwd }) => (
                <Result
                  key={relation}
                  title={`${relationsFilter(relation)}账号:${mobile}`}
                  text={`登录密码:${pwd || '前面已经注册了学生，密码还是使用原来的密码登录'}`}
                />
              ))}
            </Group>
          )}
        </ScrollView>
      </View>
    </Modal>
  );
}

type GroupProps = { title: string; isCentred?: boolean; children: ReactNode };

const Group = ({ title, isCentred, children }: GroupProps) => (
  <View style={styles.group}>
    <Text role="heading" variant="h2" textAlign={isCentred ? 'center' : 'left'}>
      {title}
    </Text>
    <View style={styles.box}>{children}</View>
  </View>
);

const Result = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.result}>
    <Text variant="p2">{title}</Text>
    <Text variant="p3" color="gray400">
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: {
    flexShrink: 1,
    width: 600 * unitWidth,
    paddingTop: 80 * unitWidth,
    borderRadius: 24 * unitWidth,
    backgroundColor: '#fff',
  },
  scroll: { flexGrow: 0, maxHeight: 800 * unitWidth },
  content: { gap: 36 * unitWidth, paddingHorizontal: 36 * unitWidth, paddingBottom: 40 * unitWidth },
  check: { alignSelf: 'center', width: 90 * unitWidth, height: 90 * unitWidth },
  group: { gap: 20 * unitWidth },
  box: {
    gap: 24 * unitWidth,
    padding: 24 * unitWidth,
    borderRadius: 16 * unitWidth,
    backgroundColor: themeColors.gray50,
  },
  result: { gap: 8 * unitWidth },
});
