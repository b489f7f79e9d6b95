import { useState } from 'react';
import { htmlToMarkdown, markdownToHtml } from './markdown';
import { SimpleRichTextEditor } from './SimpleRichTextEditor';

type Props = {
  text: string;
  /** `start`: the text when the editor opened. What is stored may have changed since. */
  onChange: (text: string, start: string) => void;
};

/** Edits a Markdown text as formatted text. The editor keeps what is typed: a new `text` doesn't change it. */
export function MarkdownEditor({ text, onChange }: Props) {
  const [{ start, attempt }, setOpened] = useState({ start: text, attempt: 0 });
  return (
    <SimpleRichTextEditor
      key={attempt}
      placeholder="输入内容"
      initialContentHTML={markdownToHtml(start)}
      onChange={(html, first) => onChange(htmlToMarkdown(html, start, first), start)}
      // The system has ended the editor's web page: a new editor starts with all that was typed.
      onFail={() => setOpened({ start: text, attempt: attempt + 1 })}
    />
  );
}
