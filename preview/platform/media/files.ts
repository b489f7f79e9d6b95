/*
 * Answers a path of the media host by drawing the picture on the spot instead of reading a file.
 * Exact paths come first: JSON data, QR codes, seals and order backgrounds. Then `pictures`
 * translates addresses that the app names into a general form of family and name, which one
 * pattern takes apart; the family decides which drawing function gets the name. What remains is
 * tried as an icon for a kind of file, and a path that fits nothing gives undefined.
 */
import { renderSVG } from 'uqr';
import { videoScores } from '../features/point/taskTable.ts';
import type { Kind } from '../school/names.ts';
import { albumSample } from './albumSamples.ts';
import { backdropSvg } from './backdrops.ts';
import { bookCoverSvg } from './bookCovers.ts';
import { emoji, fileSvg, iconSvg, photoSvg } from './drawings.ts';
import { faceSvg } from './faces.ts';
import { orderBackgroundSvg } from './orderBackgrounds.ts';
import { posterSvg } from './posters.ts';
import { sealSvg } from './seals.ts';
import { signatureSvg } from './signatures.ts';

/** A file of the media host by its path: an SVG, or the content of a JSON file. */
export function fileAt(path: string): string | object | undefined {
  // JSON content is returned as the shared object itself, not as a copy, so callers must only read
  // it.
  if (data[path]) return data[path];
  // Drawn as a QR code with a margin of two modules; its content is a sample address.
  if (path === '/production/app/wallet/signing.png')
    return renderSVG('https://signing.example/real-name', { border: 2 });
  if (path === '/production/app/contract/service.png') return renderSVG('https://service.example/add', { border: 2 });
  const [, seal] = path.match(/^\/production\/app\/contract\/(seal|sealLeft|sealRight)\.png$/) ?? [];
  if (seal) return sealSvg(seal);
  // The cast below holds because the pattern lets only these two words through.
  const [, orderKind] = path.match(/^\/production\/app\/tavrelBaby\/(school|parent)Order\.png$/) ?? [];
  if (orderKind) return orderBackgroundSvg(orderKind as 'school' | 'parent');
  // An address in the table is replaced by its target, others go in as they are.
  // /production/app/avatar/default_avator.png becomes /production/people/woman-0.png, which gives
  // the kind "people" and the name "woman-0". The pattern skips a number before the name and
  // accepts various extensions, so photos/kite.jpg and photos/7/kite.jpg draw the same picture.
  // Films aren't among the families and end in undefined here.
  const [, kind, name] =
    (pictures[path] ?? path).match(
      /^\/production\/(people|photos|icons|backdrops|covers|samples|signatures|posters)\/(?:\d+\/)?([a-z0-9-]+)\.\w+$/,
    ) ?? [];
  // "girl-3" gives "girl" and "3". Other names leave both undefined, so "kite" in the family
  // "people" returns undefined.
  const [, person, number] = name?.match(/^(girl|boy|woman|man|grandma|grandpa)-(\d+)$/) ?? [];
  // From here on, each of these families returns even without a result, so an unknown name in one
  // of them can't fall through to the icons.
  if (kind === 'people') return person && faceSvg(person as Kind, Number(number));
  if (kind === 'backdrops') return name && backdropSvg(name);
  if (kind === 'covers') return name && bookCoverSvg(name);
  if (kind === 'samples') return name && albumSample(name);
  if (kind === 'posters') return name && posterSvg(name);
  if (kind === 'signatures') return signatureSvg(Number(name));
  // Only photos and icons get this far with a name. It is looked up first because `photoSvg` and
  // `iconSvg` draw an unknown name too, as a landscape or a square with nothing on it; this way a
  // misspelt name gives undefined.
  if (name && emoji(name)) return kind === 'photos' ? photoSvg(name) : iconSvg(name);
  // file-folder.svg lies in the same folder but is answered above, as `pictures` maps it to an
  // icon. Without a match the kind is an empty string, which the table doesn't contain.
  const [, fileKind = ''] = path.match(/^\/prod\/discover\/fileIcon\/([a-z-]+)\.svg$/) ?? [];
  return fileKinds[fileKind] && fileSvg(...fileKinds[fileKind]);
}

/**
 * Keyed by the whole path. The rewards are the task table's own `videoScores`, so a change there
 * shows up here as well.
 */
const data: Record<string, object> = {
  '/production/app/json/appConfig.json': {
    invoicing: [
      { id: 1, title: '增值税普通发票' },
      { id: 2, title: '增值税专用发票' },
      { id: 3, title: '不开票' },
    ],
    reward: videoScores,
    tavrelPackageTip: { 1: '按月开通，随时可停', 6: '半年更优惠', 12: '包年最划算，赠送栖果会员' },
  },
  '/production/app/json/memberConter.json': {
    activityLabel: '限时免费赠送',
    activity: [
      { packName: '年卡', name: '成长档案纸质册', discountPrice: '0元', price: '99元' },
      { packName: '年卡,半年卡', name: '会员周卡一张', discountPrice: '0元', price: '9.9元' },
    ],
  },
};

/**
 * The files that the app itself names, and the pictures that they show. Seeds can use any picture of three kinds:
 * "/production/people/girl-3.png" (a face), "/production/photos/kite.jpg" and "/production/icons/kite.png" (a thing by its name
 * in the icon set "fluent-emoji-flat"); "/production/films/kite.mp4" is a film. A number before the name,
 * "/production/photos/7/kite.jpg", gives the same picture one more address.
 */
export const pictures: Record<string, string> = {
  ...picturesIn('/production/app/logo/', 'icons', {
    'kidLogoParents.png': 'tangerine',
    'toviBabyLogo.png': 'green-apple',
  }),
  ...picturesIn('/production/app/avatar/', 'people', {
    'default_avator.png': 'woman-0',
    'app_avatar_parent_other.png': 'woman-1',
    'app_avatar_student_boy.png': 'boy-1',
    'app_avatar_student_girl.png': 'girl-2',
  }),
  ...picturesIn('/prod/discover/fileIcon/', 'icons', { 'file-folder.svg': 'file-folder' }),
  ...picturesIn('/production/app/member/', 'photos', {
    'bgmember.png': 'crown',
    'benefitBanner6.png': 'sparkles',
    'babyOnLine3.png': 'movie-camera',
    'pupUpIcon.png': 'open-book',
    'exporticon.png': 'framed-picture',
    'exportLogIcon.jpeg': 'card-index-dividers',
    'attendanceReportIcon.png': 'bar-chart',
    'videoReportIcon.png': 'clapper-board',
    'discountIcon.png': 'label',
    'qiweiQrCode.jpeg': 'mobile-phone',
    'babyStartImg.png': 'green-apple',
    'startUpImg.png': 'tangerine',
  }),
  ...picturesIn('/production/app/member/', 'icons', { '10.png': 'movie-camera', 'more.png': 'sparkles' }),
  ...picturesIn('/production/app/member/', 'people', { 'smServiceCenterAvatar.png': 'woman-2' }),
  ...picturesIn('/production/app/wallet/', 'posters', { 'transfer.png': 'transfer' }),
  ...picturesIn('/production/app/babyTask/', 'photos', {
    'defaultCover.png': 'artist-palette',
    'background.png': 'cloud',
  }),
  ...picturesIn('/production/app/notice/', 'photos', {
    'default_cover.jpg': 'loudspeaker',
    'draft.png': 'memo',
    'template_cover.png': 'clipboard',
  }),
  ...picturesIn('/production/app/notice/', 'icons', { 'no_background.png': 'prohibited' }),
  ...picturesIn('/production/app/CommunicationBook/', 'covers', {
    'cover1.png': 'green',
    'cover2.png': 'purple',
    'cover3.png': 'yellow',
    'cover4.png': 'blue',
  }),
  ...picturesIn('/production/app/point/taskIcon/', 'icons', {
    'sign.png': 'calendar',
    'sign_up.png': 'calendar',
    'video_award_rank.png': 'rocket',
    'video.png': 'clapper-board',
    'video_award_more.png': 'clapper-board',
    'video_task.png': 'television',
    'get_tiktok_coupon.png': 'ticket',
    'article_read.png': 'open-book',
    'see_mall.png': 'shopping-bags',
    'see_vip_center.png': 'crown',
    'msg_text.png': 'camera',
    'msg_comment.png': 'speech-balloon',
    'see_child_video.png': 'teddy-bear',
    'flower_answer.png': 'light-bulb',
    'send_notify.png': 'bell',
    'send_home_work.png': 'memo',
    'personal_data.png': 'bust-in-silhouette',
    'face_upload.png': 'smiling-face',
    'open_notify.png': 'envelope',
    'flower_invite_family.png': 'house-with-garden',
    'open_vip.png': 'gem-stone',
    'flower_vip_200.png': 'wrapped-gift',
    'app_store_review.png': 'star',
  }),
  ...picturesIn('/common/water/', 'posters', {
    'parentDrinkingStatistics.png': 'water',
    'childDrinkingStatistics.png': 'child-water',
  }),
  ...picturesIn('/production/app/workflow/icon/', 'icons', { '1.png': 'clipboard' }),
  ...picturesIn('/prod/archives/album/placeholder/', 'samples', {
    'mySchool.jpg': 'school',
    'myTeacher.jpg': 'teachers-1',
    'myTeacher2.jpg': 'teachers-2',
    'myTeacher3.jpg': 'teachers-3',
    'myFamily.jpg': 'family',
    'parentsWord.jpg': 'parents-words',
    'teacherWord.jpg': 'teachers-words',
    'myMaster.jpg': 'principal',
  }),
  ...picturesIn('/prod/archives/album/common/', 'samples', {
    'my_info.png': 'child',
    'noticeText.png': 'report',
    'noticeResult.png': 'report-result',
  }),
  ...picturesIn('/prod/archives/album/common/', 'photos', {
    'school_img.png': 'school',
    'default-video-cover.jpg': 'clapper-board',
    'default-video-cover-width.png': 'clapper-board',
  }),
  ...picturesIn('/prod/archives/theme/', 'backdrops', {
    'cover1.png': 'spring-cover',
    'cover2.png': 'books-cover',
    'cover3.png': 'party-cover',
    'cover4.png': 'sea-cover',
    'cover5.png': 'autumn-cover',
    'cover6.png': 'night-cover',
  }),
  ...picturesIn('/prod/archives/album/common/', 'people', {
    'teacher_img.png': 'woman-2',
    'teacher_img_square.png': 'woman-2',
  }),
};

/**
 * Turns a folder's short list into whole addresses: for the folder /production/app/notice/ and the
 * family "photos", default_cover.jpg with "loudspeaker" gets the target
 * /production/photos/loudspeaker.png. Being a function declaration, it can be called by `pictures`
 * above while the module loads.
 */
function picturesIn(
  folder: string,
  family: 'people' | 'photos' | 'icons' | 'backdrops' | 'covers' | 'samples' | 'posters',
  files: Record<string, string>,
) {
  // Targets end in .png whatever the file's own extension, since `fileAt` doesn't use it to choose
  // a drawing. The lists are spread into one object, so a path listed twice would keep the later
  // target.
  return Object.fromEntries(
    Object.entries(files).map(([file, name]) => [folder + file, `/production/${family}/${name}.png`]),
  );
}

/**
 * Tuples, so that `fileAt` can spread one into the label and colour of `fileSvg`. The label stands
 * in a band 54 wide and has to be short.
 */
const fileKinds: Record<string, [label: string, color: string]> = {
  'file-type-ppt': ['PPT', '#f0794a'],
  'file-type-pdf': ['PDF', '#e5534b'],
  'file-type-word': ['DOC', '#4a86e8'],
  'file-type-excel': ['XLS', '#3fa66b'],
  'file-type-compressed-package': ['ZIP', '#d9a441'],
  'file-type-exe': ['EXE', '#7a8599'],
  'file-type-picture': ['IMG', '#44b8a8'],
  'file-type-video': ['MP4', '#8b6fe0'],
  'file-type-audio': ['MP3', '#e06fa8'],
  'file-type-unknown': ['?', '#a3adbd'],
};
