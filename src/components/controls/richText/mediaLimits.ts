const limits = {
  imageUpload: { tag: '<img', max: 100, refusal: '最多只能上传 100 张图片' },
  videoUpload: { tag: '<video', max: 8, refusal: '最多只能上传 8 个视频' },
};

/** What the editor page asks the app to pick and store. */
export type MediaRequest = keyof typeof limits;

/** Returns a message for the user if the text can't have another picture or video, or undefined if it can. */
export function refusalOf(action: MediaRequest, html: string) {
  const { tag, max, refusal } = limits[action];
  if (html.split(tag).length > max) return refusal;
}
