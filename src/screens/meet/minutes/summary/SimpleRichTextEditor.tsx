import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from '#/device/webView';
import type { WebViewHandle } from '#/device/webViewTypes';
import { Icon, type IconName, keepsFocus, Pressable } from '#/kit';
import { px, themeColors } from '#/theme';
import { html } from '#/utils/html';
import { readRecord } from '#/utils/readRecord';
import { summaryStyle } from './SummaryPage';

type Props = {
  placeholder?: string;
  /** The text at the start. */
  initialContentHTML?: string;
  /** Called after each change with the whole text. `first`: the text before all changes, as the editor writes it. */
  onChange: (html: string, first: string) => void;
  onFail: () => void;
};

/** An editor for text with bold and italic words and lists. */
export function SimpleRichTextEditor({
  placeholder = '请输入内容...',
  initialContentHTML = '',
  onChange,
  onFail,
}: Props) {
  const page = useRef<WebViewHandle>(null);
  const first = useRef<string>(undefined);
  const [source] = useState(() => ({
    html: `${summaryStyle}${editorStyle}${html`<main contenteditable enterkeyhint="done" role="textbox" aria-label="会议总结" data-placeholder="${placeholder}">`}${initialContentHTML}</main>`,
    script,
  }));
  const hear = (message: string) => {
    const { text } = readRecord(message) ?? {};
    if (typeof text !== 'string') return;
    if (first.current === undefined) first.current = text;
    else onChange(text, first.current);
  };
  return (
    <>
      <View role="toolbar" style={styles.tools}>
        {tools.map(({ name, icon, command }) => (
          <Pressable
            key={command}
            aria-label={name}
            {...keepsFocus}
            onPress={() => page.current?.post(command)}
            style={styles.tool}
          >
            <Icon name={icon} size={px(22)} color={themeColors.gray400} />
          </Pressable>
        ))}
      </View>
      <WebView ref={page} source={source} onMessage={hear} onFail={onFail} isEditor />
    </>
  );
}

const tools: { name: string; icon: IconName; command: string }[] = [
  { name: '收起键盘', icon: 'keyboard', command: 'blur' },
  { name: '加粗', icon: 'text-b', command: 'bold' },
  { name: '斜体', icon: 'text-italic', command: 'italic' },
  { name: '项目符号', icon: 'list-bullets', command: 'insertUnorderedList' },
  { name: '编号', icon: 'list-numbers', command: 'insertOrderedList' },
];

const editorStyle = `<style>
  main { min-height: calc(100vh - 24px); outline: none }
  main:empty::before { content: attr(data-placeholder); color: #999 }
</style>`;

/** Depending on the system, the app's messages arrive at the window or at the document. */
const script = `
  const text = document.querySelector('main');
  const place = () => {
    const { focusNode, focusOffset } = getSelection();
    const before = document.createRange();
    before.selectNodeContents(text);
    if (focusNode) before.setEnd(focusNode, focusOffset);
    return String(before).length;
  };
  const tell = () => ReactNativeWebView.postMessage(JSON.stringify({ text: text.innerHTML }));
  const obey = ({ data }) => {
    if (data === 'blur') return text.blur();
    text.focus();
    const written = place();
    document.execCommand(data);
    // Chromium puts the cursor before the first word of a line that becomes an item.
    for (let left = written - place(); left > 0; left--) getSelection().modify('move', 'forward', 'character');
  };
  addEventListener('message', obey);
  document.addEventListener('message', obey);
  text.addEventListener('input', tell);
  text.addEventListener('paste', (event) => {
    event.preventDefault();
    document.execCommand('insertText', false, event.clipboardData.getData('text/plain'));
  });
  tell();`;

const styles = StyleSheet.create({
  tools: {
    flexDirection: 'row',
    justifyContent: 'space-around',
    borderRadius: px(8),
    backgroundColor: themeColors.gray50,
  },
  tool: { flex: 1, height: px(40), alignItems: 'center', justifyContent: 'center' },
});
