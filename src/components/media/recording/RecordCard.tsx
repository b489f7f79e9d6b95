import type { ComponentProps, ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Button, Card, Pressable, Tag, Text } from '#/kit';
import { px } from '#/theme';

/** How a card shows a record of a certain `status`, and what can be done with the record. */
export type StatusInfo<Action> = Pick<ComponentProps<typeof Tag>, 'text' | 'kind'> & {
  /** The title of the button that opens the transcript or the minutes, for everybody. */
  readTitle?: string;
  /** Tells users what they are waiting for. */
  note?: string;
  /** The actions that the record's owner finds under "更多". */
  actions: readonly Action[];
};

type Props = {
  statusInfo: StatusInfo<unknown>;
  subject?: string;
  /** Leave it out if the user has no actions. */
  onMore?: () => void;
  onRead?: () => void;
  /** What the record is about, and its other buttons. */
  children: ReactNode;
};

/** A card in a list of recorded events, such as meetings. */
export const RecordCard = ({ statusInfo, subject, onMore, onRead, children }: Props) => (
  <Card role="group" style={styles.card}>
    <View style={styles.head}>
      <View style={styles.tag}>
        <Tag text={statusInfo.text} kind={statusInfo.kind} />
      </View>
      <Text variant="h2" numberOfLines={2} style={styles.subject}>
        {subject}
      </Text>
      {onMore && (
        <Pressable aria-label="更多" hitSlop={12} onPress={onMore}>
          <Image source={commonImages.moreIcon} style={styles.more} />
        </Pressable>
      )}
    </View>
    {children}
    {statusInfo.note && (
      <Button
        type="secondary"
        title={
          <Text variant="p1" color="gray400">
            {statusInfo.note}
          </Text>
        }
        disabled
      />
    )}
    {statusInfo.readTitle && onRead && <Button type="secondary" title={statusInfo.readTitle} onPress={onRead} />}
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: px(12), marginBottom: px(12), padding: px(12) },
  head: { flexDirection: 'row', gap: px(8) },
  tag: { paddingTop: 3 }, // aligned with the first line of the subject
  subject: { flex: 1 },
  more: { width: px(20), height: px(20) },
});
