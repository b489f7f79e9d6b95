import { useState } from 'react';
import { htmlToMarkdown, markdownToHtml } from './markdown';
import { SimpleRichTextEditor } from './SimpleRichTextEditor';

type Props = {
  text: string;
  /** `start`: what the editor began with, whatever is stored by now. */
  onChange: (text: string, start: string) => void;
};

/** Changes a text in Markdown, which its writer sees laid out. The editor holds what is typed. */
export function MarkdownEditor({ text, onChange }: Props) {
  const [{ start, attempt }, setOpened] = useState({ start: text, attempt: 0 });
  return (
    <SimpleRichTextEditor
      key={attempt}
      placeholder="输入内容"
      initialContentHTML={markdownToHtml(start)}
      onChange={(html, first) => onChange(htmlToMarkdown(html, start, first), start)}
      // The phone has ended its page: the next one begins with all that was typed.
      onFail={() => setOpened({ start: text, attempt: attempt + 1 })}
    />
  );
}
