import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { echoPage } from './site/echo.ts';

export const example: Feature = {
  home: [
    { title: '控件示例', icon: 'puzzle-piece', link: stackLink('ExampleStack') },
    { title: '控件库', icon: 'toolbox', link: stackLink('ExampleStack', 'GalleryScreen') },
  ],
  walk: {
    ExampleStack: {
      LongForm: { from: 'Home', steps: ['表单'] },
      MineTab: { from: 'HomePage' },
      ApplyTab: { from: 'HomePage', steps: ['申请'] },
      ManageTab: { from: 'HomePage', steps: ['管理'] },
    },
  },
  openPages: { '/example/echo': ({ world }) => echoPage(world) },
};
