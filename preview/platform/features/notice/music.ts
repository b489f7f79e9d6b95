/*
 * Holds the tunes for notices and turns them into sound files on demand. `musicOf` picks the songs
 * of a category and passes each id to `songOf`, which creates the sound once, keeps it in
 * `soundFiles` and stores it for the world that asks. Category ids and song ids are both positions
 * from 1.
 */
import type { World } from '../../core/world.ts';
import { soundOf } from '../../media/sound.ts';
import { storeObject } from '../../storage/store.ts';

type Song = [category: string, name: string, beatsPerMinute: number, tune: string];

/** Old tunes without copyright. A song's id is its position, from 1: add new ones at the end. */
const songs: Song[] = [
  [
    '轻快',
    '铃儿响叮当',
    200,
    '3 3 3- | 3 3 3- | 3 5 1. 2_ | 3--- | 4 4 4. 4_ | 4 3 3 3_3_ | 3 2 2 3 | 2- 5- | 3 3 3- | 3 3 3- | 3 5 1. 2_ | 3--- | 4 4 4. 4_ | 4 3 3 3_3_ | 5 5 4 2 | 1---',
  ],
  ['轻快', '新年好', 132, '1_1_ 1 5, | 3_3_ 3 1 | 1_3_ 5 5 | 4_3_ 2- | 2_3_ 4 4 | 3_2_ 3 1 | 1_3_ 2 5, | 7,_2_ 1-'],
  ['轻快', '两只老虎', 132, '1 2 3 1 | 1 2 3 1 | 3 4 5- | 3 4 5- | 5_6_5_4_ 3 1 | 5_6_5_4_ 3 1 | 1 5, 1- | 1 5, 1-'],
  ['轻快', '生日歌', 116, '5,_5,_ | 6, 5, 1 | 7,- 5,_5,_ | 6, 5, 2 | 1- 5,_5,_ | 5 3 1 | 7, 6, 4_4_ | 3 1 2 | 1-'],
  ['温馨', '小星星', 112, '1 1 5 5 | 6 6 5- | 4 4 3 3 | 2 2 1- | 5 5 4 4 | 3 3 2- | 5 5 4 4 | 3 3 2-'],
  [
    '温馨',
    '摇篮曲',
    92,
    "3_3_ | 5- 3_3_ | 5- 3_5_ | 1' 7. 6_ | 6 5 2_3_ | 4 2 2_3_ | 4- 2_4_ | 7_6_ 5 7 | 1'- 1_1_ | 1'- 6_4_ | 5- 3_1_ | 4 5 6 | 5- 1_1_ | 1'- 6_4_ | 5- 3_1_ | 4. 3_ 2 | 1-",
  ],
  ['欢庆', '欢乐颂', 126, '3 3 4 5 | 5 4 3 2 | 1 1 2 3 | 3. 2_ 2- | 3 3 4 5 | 5 4 3 2 | 1 1 2 3 | 2. 1_ 1-'],
  ['欢庆', '伦敦桥', 138, '5. 6_ 5 4 | 3 4 5- | 2 3 4- | 3 4 5- | 5. 6_ 5 4 | 3 4 5- | 2- 5- | 3 1--'],
  ['宁静', '送别', 88, "5 3_5_ 1'- | 6 1' 5- | 5 1_2_ 3 2_1_ | 2--- | 5 3_5_ 1'. 7_ | 6 1' 5- | 5 2_3_ 4. 7,_ | 1---"],
  [
    '宁静',
    '茉莉花',
    84,
    "3 3_5_ 6_1'_1'_6_ | 5 5_6_ 5- | 3 3_5_ 6_1'_1'_6_ | 5 5_6_ 5- | 5 5 5 3_5_ | 6 6 5- | 3 2_3_ 5 3_2_ | 1 1_2_ 1-",
  ],
];

/**
 * Categories are numbered by first appearance, so a song with a new category must also go to the
 * end or later category ids shift.
 */
const categories = [...new Set(songs.map(([category]) => category))];

export const musicCategories = categories.map((cateName, index) => ({ cateId: index + 1, cateName }));

/**
 * Category 3 is 欢庆 and gives songs 7 and 8. For 0 or an unknown id no category matches and the
 * list is empty.
 */
export const musicOf = (world: World, cateId: number) =>
  songs.flatMap(([category], index) => (category === categories[cateId - 1] ? (songOf(world, index + 1) ?? []) : []));

/**
 * Shared by all worlds, as a tune sounds the same in each of them.
 */
const soundFiles = new Map<number, Buffer>();

/** Returns the song of that id. Its file is created when the song is first requested. */
export function songOf(world: World, musicId: number) {
  const [, musicName, tempo, tune] = songs[musicId - 1] ?? [];
  // Id 0 and unknown ids end here; callers replace the missing song with an empty address or an
  // empty list.
  if (!tune || !tempo) return undefined;
  const file = soundFiles.get(musicId) ?? soundOf(tune, tempo);
  soundFiles.set(musicId, file);
  // Runs on each call, even when the sound is already known, because the file has to be in the
  // store of this particular world.
  return { musicId, musicName, musicUrl: storeObject(world, `/songs/${musicId}.wav`, file, 'audio/wav') };
}
