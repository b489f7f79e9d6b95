import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingModal } from '#/components/page/LoadingModal';
import { useAction } from '#/components/requests/useAction';
import { Button, CheckList, Chip, Icon, Pressable, RadioList, ScrollView, Sheet, sheets, Text } from '#/kit';
import { px, themeColors } from '#/theme';
import { type ExportedFile, ExportResult } from './ExportResult';

/** The user's choice. Settings that the chosen kind doesn't use keep the values chosen for another kind. */
export type ExportChoice = {
  /** The `type` of one of the `kinds`. */
  type: number;
  format: 'docx' | 'pdf';
  showSpeaker: boolean;
  showTimestamp: boolean;
};

type Kind = {
  type: number;
  label: string;
  /** The user can choose between Word and PDF. */
  hasFormats?: boolean;
  /** The user can leave out the speakers and the times. */
  hasDisplayInfo?: boolean;
};

type Props = {
  /** The id by which `sheets` opens it. */
  id: string;
  title: string;
  kinds: readonly Kind[];
  /** The `type` that is chosen at first. */
  initialType: number;
  /** Asks the platform to make the file. */
  send: (choice: ExportChoice) => Promise<ExportedFile>;
};

/** Asks what to export and in which format, then offers the file. It keeps the choice while its page is open. */
export function ExportSheet({ id, title, kinds, initialType, send }: Props) {
  const [choice, setChoice] = useState<ExportChoice>({
    type: initialType,
    format: 'docx',
    showSpeaker: true,
    showTimestamp: true,
  });
  const change = (changes: Partial<ExportChoice>) => setChoice((before) => ({ ...before, ...changes }));
  const kind = kinds.find(({ type }) => type === choice.type);
  const [file, setFile] = useState<ExportedFile>();
  const exporting = useAction(send, { next: setFile });
  const close = () => sheets.hide(id);

  const selectedDisplays = displays.map(({ value }) => value).filter((name) => choice[name]);
  const selectDisplays = (names: typeof selectedDisplays) =>
    change({ showSpeaker: names.includes('showSpeaker'), showTimestamp: names.includes('showTimestamp') });

  const start = () => {
    void exporting.run(choice);
    close();
  };
  return (
    <>
      <Sheet id={id}>
        <View style={styles.head}>
          <Text role="heading" variant="h2">
            {title}
          </Text>
          <Pressable aria-label="关闭" hitSlop={12} onPress={close} style={styles.close}>
            <Icon name="x" size={px(20)} color={themeColors.gray300} />
          </Pressable>
        </View>
        <ScrollView style={styles.body} contentContainerStyle={styles.sections}>
          <Section title="导出内容">
            <RadioList
              options={kinds.map(({ type, label }) => ({ value: type, label }))}
              value={choice.type}
              onChange={(type) => change({ type })}
            />
          </Section>
          {kind?.hasFormats && (
            <Section title="文件格式">
              <View style={styles.formats}>
                {(['docx', 'pdf'] as const).map((format) => (
                  <Chip
                    key={format}
                    text={`.${format}`}
                    isChosen={format === choice.format}
                    onPress={() => change({ format })}
                  />
                ))}
              </View>
            </Section>
          )}
          {kind?.hasDisplayInfo && (
            <Section title="展示信息">
              <CheckList options={displays} value={selectedDisplays} onChange={selectDisplays} />
            </Section>
          )}
        </ScrollView>
        <View style={styles.foot}>
          <Button title="导出文件" size="large" onPress={start} />
          <Button title="取消" size="large" type="secondary" bordered={false} onPress={close} />
        </View>
      </Sheet>
      <LoadingModal isContent show={exporting.isBusy} showText="导出中..." />
      <ExportResult file={file} onClose={() => setFile(undefined)} />
    </>
  );
}

const displays = [
  { value: 'showSpeaker', label: '发言人' },
  { value: 'showTimestamp', label: '时间轴' },
] as const;

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View>
    <Text variant="p2" color="gray300" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  head: { height: px(52), alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', right: px(16) },
  body: { flexShrink: 1 },
  sections: { gap: px(8), paddingHorizontal: px(16) },
  title: { paddingVertical: px(6) },
  formats: { flexDirection: 'row', gap: px(12), paddingVertical: px(4) },
  foot: { gap: px(4), padding: px(16) },
});
