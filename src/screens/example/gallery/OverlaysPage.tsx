/*
 * Opens modals, a bottom sheet and a notification from buttons, and can push a further copy of the
 * same page from inside the sheet. The level travels as a route parameter and appears both on the
 * page and in the sheet's title, which tells the copies apart. `Modals` and `Sheets` each keep
 * their own state, so what is typed or picked belongs to one copy of the page.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import {
  Button,
  Modal,
  notification,
  Sheet,
  type SheetHandle,
  SheetHeader,
  sheets,
  Text,
  TextArea,
  TextInput,
  toast,
  WheelPicker,
} from '#/kit';
import { px } from '#/theme';
import { Example, GalleryPage } from './GalleryPage';

/** Overlays that belong to a screen. */
export function OverlaysPage({ navigation, route }: ScreenProps<'ExampleStack', { level: number }>) {
  // The parameters may be absent, and the page then counts as level 1. The button in the sheet
  // pushes `level + 1`, so the next page receives 2 and the one after it 3.
  const level = route.params?.level ?? 1;
  return (
    <GalleryPage>
      <Text variant="p3" color="gray300" style={styles.level}>{`第${level}层页面`}</Text>
      <Modals />
      <Sheets level={level} onOpenNext={() => navigation.push('OverlaysPage', { level: level + 1 })} />
      <Example name="消息">
        <Button title="通知" type="secondary" onPress={() => notification.info('你收到一条消息')} />
      </Example>
    </GalleryPage>
  );
}

/**
 * Four buttons each name one modal, and each modal compares that name with its own to decide
 * whether it is visible.
 */
function Modals() {
  // One value for the four modals, so two can't be visible at once; undefined means that none is.
  const [open, setOpen] = useState<'center' | 'bottom' | 'drop' | 'forced'>();
  // Kept outside the modal's content, as is `sentence`, so the count and the text are still there
  // when the modal is opened again.
  const [presses, setPresses] = useState(0);
  const [sentence, setSentence] = useState('');
  // Passed as `onClose` to three modals. The forced one gets no `onClose` and calls this from its
  // own button instead.
  const close = () => setOpen(undefined);
  return (
    <Example name="弹窗">
      <Button title="居中弹窗" type="secondary" onPress={() => setOpen('center')} />
      <Button title="底部弹窗" type="secondary" onPress={() => setOpen('bottom')} />
      <Button title="从上方出现" type="secondary" onPress={() => setOpen('drop')} />
      <Button title="只能用按钮关闭" type="secondary" onPress={() => setOpen('forced')} />
      <Modal visible={open === 'center'} onClose={close}>
        <View style={styles.card}>
          <Text variant="h2">居中弹窗</Text>
          <Text variant="p2">{`按了${presses}次`}</Text>
          <Button title="按一下" onPress={() => setPresses(presses + 1)} />
        </View>
      </Modal>
      <Modal visible={open === 'bottom'} position="bottom" onClose={close}>
        <View style={styles.panel}>
          <Text variant="h2">底部弹窗</Text>
          <TextInput boxed value={sentence} onChangeText={setSentence} placeholder="写一句话" />
        </View>
      </Modal>
      <Modal visible={open === 'drop'} motion="drop" backdropColor="rgba(0,0,0,.7)" onClose={close}>
        <View style={styles.card}>
          <Text variant="h2">从上方出现</Text>
        </View>
      </Modal>
      <Modal visible={open === 'forced'}>
        <View style={styles.card}>
          <Text variant="h2">请先处理</Text>
          <Button title="已处理" onPress={close} />
        </View>
      </Modal>
    </Example>
  );
}

/**
 * Label and value are the same text, so a saved value can be shown without looking up its label.
 */
const terms = ['2023年秋季学期', '2024年春季学期', '2024年秋季学期'].map((label) => ({ label, value: label }));

/**
 * Opens one sheet in two ways: through its ref, and through `sheets.show` with the sheet's id. The
 * id there must stay equal to the `id` prop.
 */
function Sheets({ level, onOpenNext }: { level: number; onOpenNext: () => void }) {
  const own = useRef<SheetHandle>(null);
  // The wheel's current choice, empty at first. It is separate from `saved`, so turning the wheel
  // doesn't change the term shown on the page.
  const [term, setTerm] = useState<string[]>([]);
  const [note, setNote] = useState('');
  const [saved, setSaved] = useState('');

  // Copies the picked term to the page, then closes the sheet. Cancelling only closes it: `term`
  // and `note` keep their values and `saved` stays as it was.
  const save = () => {
    // Catches a wheel that has reported nothing yet. The early return leaves the sheet open, so
    // the user can still pick a term.
    if (!term[0]) return toast.middle('请选择学期');
    setSaved(term[0]);
    own.current?.close();
  };

  return (
    <Example name="底部面板">
      <Button title="写备注" type="secondary" onPress={() => own.current?.show()} />
      <Button title="按名称打开" type="secondary" onPress={() => sheets.show('noteSheet')} />
      <Text variant="p3" color="gray300">{`学期：${saved || '无'}`}</Text>

      <Sheet ref={own} id="noteSheet">
        <SheetHeader title={`第${level}层备注`} onCancel={() => own.current?.close()} onConfirm={save} />
        <View style={styles.panel}>
          <TextArea boxed rows={2} value={note} onChangeText={setNote} placeholder="请输入备注" />
          <Button title="打开下一页" size="small" onPress={onOpenNext} />
        </View>
        <WheelPicker name="学期" options={terms} value={term} onChange={setTerm} />
      </Sheet>
    </Example>
  );
}

const styles = StyleSheet.create({
  level: { paddingTop: px(12), textAlign: 'center' },
  card: { width: px(280), gap: px(16), padding: px(20), borderRadius: px(12), backgroundColor: '#fff' },
  panel: { gap: px(12), padding: px(16) },
});
