/*
 * Shows a meeting's chapters and to-dos as two sections of one scrolling page, both read from the
 * same summary request. The owner also gets a button that creates a to-do with a placeholder text.
 * Creating and scrolling are two separate steps joined by the `isAdded` ref: the action sets it,
 * and the next change of the page's content size reads and clears it.
 */
import { type ReactNode, useRef } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { Icon, KeyboardScrollView, Pressable, Text } from '#/kit';
import type { MinutesTab } from '#/screens/meet/minutes/minutesTab';
import { addMeetingTodo, getMeetingSummary } from '#/screens/meet/requests/summary';
import { px, themeColors } from '#/theme';
import { ChapterItem } from './ChapterItem';
import { TodoItemRender } from './TodoItemRender';

/** The chapters of a meeting, and its to-dos. */
export function ChapterToBeDone(props: MinutesTab) {
  const { meetingId, isOwn } = props;
  const summary = useRequest(getMeetingSummary, [{ meetingId }]);
  const page = useRef<ScrollViewInstance>(null);
  // A ref and not state, because setting it must not cause a render: only `showAdded` reads it.
  const isAdded = useRef(false);
  const adding = useAction(() => addMeetingTodo({ meetingId, description: '新建待办事项' }), {
    creates: true,
    success: '添加成功',
    // Doesn't scroll here: the new row may not be laid out yet, and the page would stop at its old
    // end. It only notes that the next growth of the content is to be followed.
    next: () => {
      isAdded.current = true;
    },
  });
  /** Scrolls to a new to-do: it is the last one, and its text is still to be written. */
  const showAdded = () => {
    // The content size also changes at the first layout or when a text grows. The flag is false
    // then, and the page stays where the reader left it.
    if (isAdded.current) page.current?.scrollToEnd({ animated: true });
    isAdded.current = false;
  };
  // `false` for anyone but the owner, which React renders as nothing. The button is disabled while
  // a request runs, so that a second tap doesn't create a second to-do.
  const add = isOwn && (
    <Pressable aria-label="添加待办" hitSlop={10} disabled={adding.isBusy} onPress={() => void adding.run()}>
      <Icon name="plus-circle" size={px(24)} color={themeColors.accentText} />
    </Pressable>
  );
  return (
    <Loaded request={summary}>
      {({ chapters, todos }) => (
        <KeyboardScrollView ref={page} onContentSizeChange={showAdded} contentContainerStyle={styles.page}>
          <Section title="会议章节" empty="会议内容较短，没有章节纪要">
            {chapters?.map((item) => (
              <ChapterItem key={item.id} {...props} item={item} />
            ))}
          </Section>
          <Section title="待办事项" empty="本场会议无待办内容" action={add}>
            {todos?.map((item, index) => (
              <TodoItemRender key={item.id} {...props} item={item} index={index} />
            ))}
          </Section>
        </KeyboardScrollView>
      )}
    </Loaded>
  );
}

type SectionProps = { title: string; empty: string; action?: ReactNode; children?: ReactNode[] | null };

/**
 * `children` must stay a single `map` expression. JSX then passes on its array as it is, so
 * `undefined` (no list in the answer) and `[]` both show the `empty` text. With another child
 * beside the `map`, the length would be at least 2, and that text would never appear.
 */
const Section = ({ title, empty, action, children }: SectionProps) => (
  <View style={styles.section}>
    <View style={styles.head}>
      <Text role="heading" variant="h2">
        {title}
      </Text>
      {action}
    </View>
    {children?.length ? (
      children
    ) : (
      <Text variant="p2" color="gray300" style={styles.empty}>
        {empty}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  page: { gap: px(16), paddingHorizontal: px(12), paddingBottom: px(16) },
  section: { gap: px(10) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: px(4) },
  empty: { padding: px(16), borderRadius: px(12), textAlign: 'center', backgroundColor: '#fff' },
});
