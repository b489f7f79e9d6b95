import { useState } from 'react';
import { htmlToMarkdown, markdownToHtml } from './markdown';
import { SimpleRichTextEditor } from './SimpleRichTextEditor';

type Props = {
  text: string;
  /** `initialText`: the text when the editor opened. What is stored may have changed since. */
  onChange: (text: string, initialText: string) => void;
};

/** Edits a Markdown text as formatted text. The editor keeps what is typed: a new `text` doesn't change it. */
export function MarkdownEditor({ text, onChange }: Props) {
  const [{ initialText, attempt }, setEditor] = useState({ initialText: text, attempt: 0 });
  return (
    <SimpleRichTextEditor
      key={attempt}
      placeholder="输入内容"
      initialContentHTML={markdownToHtml(initialText)}
      onChange={(html, initialHtml) => onChange(htmlToMarkdown(html, initialText, initialHtml), initialText)}
      // The system has ended the editor's web page: a new editor starts with all that was typed.
      onFail={() => setEditor({ initialText: text, attempt: attempt + 1 })}
    />
  );
}
