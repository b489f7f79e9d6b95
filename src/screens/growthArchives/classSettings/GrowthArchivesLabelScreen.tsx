/*
 * Shows the labels in two sections, recommended ones and the kindergarten's own, and lets the user
 * select some of them for a theme. The selection starts from the JSON in the route parameters and
 * lives in local state while chips are tapped. It is handed back as a whole only when the button
 * at the bottom is pressed.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { useReturnResult } from '#/components/navigation/useReturnResult';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Title } from '#/components/page/Title';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Button, Chip, Chips, ScrollView, Text, toast } from '#/kit';
import { type ArchiveLabel, archivesLabelList } from '#/screens/growthArchives/requests/themes';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';

/**
 * Ids are strings here, whatever the platform sends. Each comparison below converts the other id
 * first, since 12 and "12" would not be equal.
 */
type Label = { labelId: string; name: string };
type Params = {
  /** `callback` is called only if this is false. */
  isIndex: boolean;
  /** The labels that are selected at first, as a JSON list. */
  selectedLableData: string;
  callback: (labels: Label[]) => void;
};

/**
 * The message in `toggle` spells this number out in words, so the two have to change together.
 */
const MAX_LABELS = 3;

/** Chooses the labels of a theme. */
export function GrowthArchivesLabelScreen({ route }: ScreenProps<'GrowthArchivesStack', Params>) {
  // The parameters may be missing altogether. Then the selection starts empty and no callback is
  // used.
  const { isIndex, selectedLableData, callback } = route.params ?? {};
  const labels = useRequest(archivesLabelList, []);
  // The JSON is parsed only for the first render, so later renders don't overwrite what the user
  // has chosen.
  const [chosen, setChosen] = useState(() => parseLabels(selectedLableData));
  // The comparison is strict, so a missing `isIndex` counts like true and the callback is left
  // out.
  const returnResult = useReturnResult(isIndex === false ? callback : undefined);

  // Removing is tried before the limit is checked, so a label can be deselected when the list is
  // full. With 1, 2 and 3 chosen, a tap on 2 leaves two others and removes it; a tap on 4 leaves
  // all three, so only the message appears.
  const toggle = ({ labelId, name }: ArchiveLabel) => {
    const id = String(labelId);
    const others = chosen.filter((label) => label.labelId !== id);
    if (others.length < chosen.length) setChosen(others);
    else if (chosen.length === MAX_LABELS) toast.middle('标签不能超过三个！');
    else setChosen([...chosen, { labelId: id, name }]);
  };
  const isChosen = (id: Id) => chosen.some(({ labelId }) => labelId === String(id));

  const section = (title: string, group: ArchiveLabel[]) => (
    <>
      <Title name={title} />
      <Chips style={styles.chips}>
        {group.map((label) => (
          <Chip
            key={label.labelId}
            text={label.name}
            isChosen={isChosen(label.labelId)}
            onPress={() => toggle(label)}
          />
        ))}
      </Chips>
    </>
  );
  return (
    <Container>
      <Loaded request={labels}>
        {(all) => {
          // A label whose type is neither 1 nor 2 appears in no section, but it stays in the
          // result if it was selected at first.
          const own = all.filter(({ type }) => type === 2);
          return (
            <ScrollView>
              {section(
                '推荐标签',
                all.filter(({ type }) => type === 1),
              )}
              {section('园所自定义标签', own)}
              {own.length === 0 && (
                <Text variant="p2" color="gray300" style={styles.none}>
                  暂无自定义标签
                </Text>
              )}
            </ScrollView>
          );
        }}
      </Loaded>
      <BottomBar>
        <Button size="large" title="确定" onPress={() => returnResult.run(chosen)} />
      </BottomBar>
    </Container>
  );
}

/** Reads the labels from JSON, with their ids as strings. Returns an empty list if the text can't be parsed. */
function parseLabels(json: string | undefined): Label[] {
  // The conversion is inside the `try` too: text such as {} is valid JSON but has no `map`, and
  // the error from that also ends in an empty list.
  try {
    const labels: { labelId: string | number; name: string }[] = JSON.parse(json || '[]');
    return labels.map(({ labelId, name }) => ({ labelId: String(labelId), name }));
  } catch {
    return [];
  }
}

const styles = StyleSheet.create({
  chips: { paddingHorizontal: px(16), paddingBottom: px(12) },
  none: { paddingHorizontal: px(16) },
});
