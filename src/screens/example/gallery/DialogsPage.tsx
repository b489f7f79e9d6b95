import { useState } from 'react';
import { AtModal } from '#/components/controls/AtModal';
import { Dialog } from '#/components/controls/Dialog';
import { LoadingModal } from '#/components/page/LoadingModal';
import { actionSheet, alert, Button, confirm, prompt, Text, toast } from '#/kit';
import { Example, GalleryPage } from './GalleryPage';

/** Dialogs that ask the user something. */
export function DialogsPage() {
  const [answer, setAnswer] = useState('');
  return (
    <GalleryPage>
      <Example name="提问">
        <Text variant="p2">{`回答：${answer || '无'}`}</Text>
        <Questions onAnswer={setAnswer} />
      </Example>
      <Example name="等待处理">
        <SlowActions onAnswer={setAnswer} />
      </Example>
    </GalleryPage>
  );
}

type Props = { onAnswer: (answer: string) => void };

function Questions({ onAnswer }: Props) {
  const remove = async () => {
    const isSure = await confirm({ title: '删除提示', content: '删除后无法恢复，确定要删除吗？' });
    onAnswer(isSure ? '删除' : '不删除');
  };
  const rename = async () => {
    const name = await prompt({
      title: '重命名',
      text: '春游',
      placeholder: '请输入名称',
      maxLength: 18,
      onConfirm: (text) => {
        if (text) return true;
        toast.middle('请输入名称');
        return false;
      },
    });
    onAnswer(name ?? '不改名');
  };
  const addNote = async () => {
    const note = await prompt({
      title: '教师补充',
      content: '可补充活动背景、幼儿行为或重点关注内容。',
      placeholder: '请输入教师补充（选填）',
      rows: 3,
      maxLength: 1000,
      counter: true,
      onConfirm: () => new Promise((done) => setTimeout(done, 600)),
    });
    onAnswer(note === undefined ? '没有补充' : `补充：${note}`);
  };
  const download = () =>
    alert({
      title: '提示',
      content: '导出完成，请下载或复制链接至浏览器中打开查看：https://example.com/exports/contact-book-2024-spring.pdf',
      actions: ['下次再说', '复制链接', '下载'].map((text, index) => ({
        text,
        isQuiet: index === 0,
        onPress: () => onAnswer(text),
      })),
    });
  const showMenu = () =>
    actionSheet({
      entries: ['编辑', '分享', '删除'].map((text) => ({
        text,
        isDanger: text === '删除',
        onPress: () => onAnswer(text),
      })),
    });

  return (
    <>
      <Button title="确认" type="secondary" onPress={remove} />
      <Button title="改名" type="secondary" onPress={rename} />
      <Button title="补充说明" type="secondary" onPress={addNote} />
      <Button title="提醒" type="secondary" onPress={download} />
      <Button title="更多操作" type="secondary" onPress={showMenu} />
    </>
  );
}

function SlowActions({ onAnswer }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const [isLoading, setIsLoading] = useState(false);
  const unbind = () =>
    Dialog.show({
      title: '确认解绑?',
      content: '解绑后此卡将不能用于考勤打卡',
      confirmText: '确定',
      cancelText: '取消',
      onCancelPress: Dialog.hidden,
      onConfirmPress: () => onAnswer('解绑中'),
    });
  const load = () => {
    setIsLoading(true);
    setTimeout(() => setIsLoading(false), 1000);
  };
  return (
    <>
      <Button title="解绑" type="secondary" onPress={unbind} />
      <Button title="审批" type="secondary" onPress={() => setIsOpen(true)} />
      <Button title="提交" type="secondary" onPress={load} />
      <AtModal
        isOpened={isOpen}
        content="确定拒绝申请？"
        total={3}
        reasonShow
        placeholder="请填写拒绝原因"
        cancelText="取消"
        confirmText="确认"
        closeOnClickOverlay
        onCancel={() => setIsOpen(false)}
        onConfirm={(reason) => {
          onAnswer(`拒绝：${reason}`);
          setIsOpen(false);
        }}
      />
      <LoadingModal show={isLoading} showText="提交中..." />
    </>
  );
}
