import { expect, test } from 'vitest';
import { changedContent, readEditRequest } from './pageMessages';

const picture = { id: 'a', editId: '', kind: 'picture', width: 600, height: 400 };

test.each([
  [{ id: 'a', source: 'x.jpg', width: 600, height: 400 }, picture],
  [
    { id: 'a', editId: '1-2', type: 'image', width: '600', height: 400 },
    { ...picture, editId: '1-2' },
  ],
  [
    { id: 'a', source: 'x.jpg', mediaType: 'video' },
    { id: 'a', editId: '', kind: 'film' },
  ],
  [
    { id: 7, text: '你好', maxLength: 20 },
    { id: 7, editId: '', kind: 'text', text: '你好', maxLength: 20 },
  ],
  [
    { id: 7, editId: '8-4', type: 'text', text: '' },
    { id: 7, editId: '8-4', kind: 'text', text: '' },
  ],
  [{ id: 'a', text: '' }, undefined],
  [{ id: 'a', source: 'x.jpg' }, undefined],
  [{ text: '你好' }, undefined],
  [{ loaded: true }, undefined],
])('the message %j is read as the request to edit %j', (message, request) =>
  expect(readEditRequest(message)).toEqual(request),
);

test.each([
  [{ modify: true, data: { a: 1 } }, { a: 1 }],
  [{ modify: true, data: '{"a":1}' }, { a: 1 }],
  [{ data: { a: 1 } }, undefined],
  [{ modify: true, data: '{' }, undefined],
  [{ modify: true, data: 'null' }, undefined],
  [{ modify: true, data: [] }, undefined],
  [{ modify: true }, undefined],
])('the message %j has the new content %j', (message, content) => expect(changedContent(message)).toEqual(content));
