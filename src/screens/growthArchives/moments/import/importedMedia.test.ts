import { expect, test } from 'vitest';
import { importedMedia, picturesIn } from './importedMedia';

const picture = { type: 1, url: 'https://media/a.jpg?w=300' };
const lost = { type: 1, url: null };
const film = { type: 2, url: 'https://media/b.mp4?x=1', cover: 'https://media/b.jpg?x=1' };
const voice = { type: 3, url: '', audioUrl: 'https://media/c.mp3?x=1' };

test.each([
  {
    of: 'the chosen pictures',
    media: [picture, lost, film, voice],
    sent: { resourceType: 1, url: 'https://media/a.jpg', cover: '' },
  },
  {
    of: 'a film with its poster',
    media: [film],
    sent: { resourceType: 2, url: 'https://media/b.mp4', cover: 'https://media/b.jpg' },
  },
  {
    of: 'a recording, not the film beside it',
    media: [film, voice],
    sent: { resourceType: 3, url: 'https://media/c.mp3', cover: '' },
  },
])('the import sends URLs without their query: $of', ({ media, sent }) => {
  expect(importedMedia(media, picturesIn(media), '7')).toEqual([{ ...sent, fileSize: 0, sourceId: '7' }]);
});
