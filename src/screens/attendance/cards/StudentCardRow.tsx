import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { CardRows } from '#/components/school/CardRows';
import { PersonRow } from '#/components/school/PersonRow';
import { Button, FoldArrow, MessagePlace, Pressable } from '#/kit';
import type { ContactSearchItem } from '#/services/requests/school';
import { px } from '#/theme';
import { inviteToBind } from './invitation';

type Props = {
  student: ContactSearchItem;
  isOpen: boolean;
  onToggle: () => void;
  /** Called when the child is tapped. Without it, a tap shows or hides the cards. */
  onPress?: () => void;
};

/** A child's row: it unfolds to the child's attendance cards, or has a button to invite the family to bind one. */
export function StudentCardRow({ student, isOpen, onToggle, onPress }: Props) {
  const { id, name, cardInfo } = student;
  if (!cardInfo?.isBind) {
    const invitation = <Button size="small" title="邀请绑卡" onPress={inviteToBind} />;
    return <PersonRow person={student} fallback={commonImages.babyHeaderIcon} right={invitation} onPress={onPress} />;
  }
  return (
    <View>
      <PersonRow
        person={student}
        fallback={commonImages.babyHeaderIcon}
        right={
          <Pressable aria-label={`${name}的考勤卡`} aria-expanded={isOpen} hitSlop={px(16)} onPress={onToggle}>
            <FoldArrow isOpen={isOpen} />
          </Pressable>
        }
        onPress={onPress ?? onToggle}
      />
      {isOpen && (
        <View style={styles.cards}>
          <MessagePlace value="middle">
            <CardRows owner={{ id, userType: 0 }} numbers={cardInfo.cardNos.split(',')} />
          </MessagePlace>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ cards: { paddingLeft: px(56) } }); // under the name
