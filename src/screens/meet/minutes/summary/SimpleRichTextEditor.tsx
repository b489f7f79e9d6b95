/*
 * Edits HTML in a web page with an editable `main` element, below a row of native buttons. Buttons
 * post a command name to the page's script, which applies it at the cursor; after each input the
 * script posts back the whole HTML as JSON. The script also posts once at its start, before
 * anything is typed, and that first message becomes the baseline that goes with every later
 * change.
 */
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
  /** Called after each change with the whole text. `initialHtml`: the text before all changes, as the editor writes it. */
  onChange: (html: string, initialHtml: string) => void;
  /**
   * Called when the web page fails. This component doesn't recover by itself, as its `source`
   * still holds the text at the start: the owner has to mount a new one, as `MarkdownEditor` does
   * with a new `key`.
   */
  onFail: () => void;
};

/** An editor for text with lists, and with bold and italic words. */
export function SimpleRichTextEditor({
  placeholder = '请输入内容...',
  initialContentHTML = '',
  onChange,
  onFail,
}: Props) {
  const page = useRef<WebViewHandle>(null);
  // The browser writes HTML in its own way, for example `©` for `&copy;`. Comparing edits with the
  // HTML that was passed in would make untouched lines look changed, so the page's own first
  // version is kept.
  const initialHtml = useRef<string>(undefined);
  // Built once, so that renders during typing pass the same object and don't replace the page
  // under the cursor. Later values of `placeholder` and `initialContentHTML` have no effect. The
  // content goes into the page as it is, so the caller must pass HTML that is already cleaned, as
  // `markdownToHtml` returns it.
  const [source] = useState(() => ({
    html: `${summaryStyle}${editorStyle}${html`<main contenteditable enterkeyhint="done" role="textbox" aria-label="会议总结" data-placeholder="${placeholder}">`}${initialContentHTML}</main>`,
    script,
  }));
  const onMessage = (message: string) => {
    const { text } = readRecord(message) ?? {};
    // Ignores messages without a text. An empty string passes: deleting everything is a change
    // too.
    if (typeof text !== 'string') return;
    // Compares with `undefined`, because the baseline of an empty summary is `''`. A test for a
    // falsy value would take the first typed text as the baseline and never report it.
    if (initialHtml.current === undefined) initialHtml.current = text;
    else onChange(text, initialHtml.current);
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
      <WebView ref={page} source={source} onMessage={onMessage} onFail={onFail} isEditor />
    </>
  );
}

/**
 * `command` is also the React key, so it must be unique. The script handles `blur` itself and
 * hands the others to `document.execCommand`. A new format also needs a sign in Markdown:
 * `linesOf` drops other tags that weren't in the text at the start.
 */
const tools: { name: string; icon: IconName; command: string }[] = [
  { name: '收起键盘', icon: 'keyboard', command: 'blur' },
  { name: '加粗', icon: 'text-b', command: 'bold' },
  { name: '斜体', icon: 'text-italic', command: 'italic' },
  { name: '项目符号', icon: 'list-bullets', command: 'insertUnorderedList' },
  { name: '编号', icon: 'list-numbers', command: 'insertOrderedList' },
];

/**
 * The 24px are the body's padding of 12px above and below, so an empty text fills the page exactly
 * and a tap anywhere on it reaches `main`. `:empty` matches only if `main` contains nothing, not
 * even a space.
 */
const editorStyle = `<style>
  main { min-height: calc(100vh - 24px); outline: none }
  main:empty::before { content: attr(data-placeholder); color: #999 }
</style>`;

/** Depending on the system, the app's messages arrive at the window or at the document. */
const script = `
  const text = document.querySelector('main');
  const cursorPosition = () => {
    const { focusNode, focusOffset } = getSelection();
    const before = document.createRange();
    before.selectNodeContents(text);
    if (focusNode) before.setEnd(focusNode, focusOffset);
    return String(before).length;
  };
  const sendText = () => ReactNativeWebView.postMessage(JSON.stringify({ text: text.innerHTML }));
  const onMessage = ({ data }) => {
    if (data === 'blur') return text.blur();
    text.focus();
    const position = cursorPosition();
    document.execCommand(data);
    // Workaround: Chromium moves the cursor to the start of a line that becomes a list item. Remove it when the cursor stays
    // where it was.
    for (let steps = position - cursorPosition(); steps > 0; steps--) getSelection().modify('move', 'forward', 'character');
  };
  addEventListener('message', onMessage);
  document.addEventListener('message', onMessage);
  text.addEventListener('input', sendText);
  text.addEventListener('paste', (event) => {
    event.preventDefault();
    document.execCommand('insertText', false, event.clipboardData.getData('text/plain'));
  });
  sendText();`;

const styles = StyleSheet.create({
  tools: {
    flexDirection: 'row',
    justifyContent: 'space-around',
    borderRadius: px(8),
    backgroundColor: themeColors.gray50,
  },
  tool: { flex: 1, height: px(40), alignItems: 'center', justifyContent: 'center' },
});
