import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { call } from '#/components/controls/call';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Empty, Icon, Pressable, Sheet, type SheetHandle, Text } from '#/kit';
import { getStudentDetail } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { relationsFilter } from '#/utils/codeTables';

type Props = { ref: Ref<SheetHandle>; studentId: Id };

/** A sheet with the phone numbers of a child's family; a press calls one. */
export const CallParentsModal = ({ ref, studentId }: Props) => (
  <Sheet ref={ref} resetsOnOpen>
    <Family studentId={studentId} />
  </Sheet>
);

function Family({ studentId }: { studentId: Id }) {
  const student = useRequest(getStudentDetail, [studentId]);
  return (
    <View style={styles.family}>
      <Loaded request={student} isSmall>
        {({ parentList }) =>
          parentList?.length ? (
            parentList.map(({ id, name, relation, mobile }) => (
              <Pressable key={id} onPress={() => call(mobile)} style={styles.relative}>
                <Text variant="p1" numberOfLines={1} style={styles.name}>
                  {relationsFilter(relation)} {name}
                </Text>
                <Icon name="phone-fill" size={px(18)} color={themeColors.accentText} />
                <Text variant="p1" color="accentText">
                  {mobile}
                </Text>
              </Pressable>
            ))
          ) : (
            <Empty />
          )
        }
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  family: { minHeight: px(160), paddingVertical: px(12) },
  relative: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px(8),
    minHeight: px(52),
    paddingHorizontal: px(16),
  },
  name: { flexShrink: 1 },
});
