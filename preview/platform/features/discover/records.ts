export type Content = {
  contentId: number;
  /** 2: a film, which the host's own page plays. */
  contentType: number;
  title: string;
  subtitle: string;
  cover: string;
  video?: string;
  /** 1 and 4: square; 2: upright; 3: wide. */
  coverRatio?: number | string;
  tags: string[];
  pv: number;
  /** The column that it was published in. */
  navId: number;
  /** For which ages: 1 托育 to 4 大班. */
  grades: number[];
  isRecommended: boolean;
  /** HTML. */
  content: string;
  familyTaskTemplateId?: number;
  resources: Resource[];
};

/** A file that belongs to a content. Files with the same `label` are shown as a group. */
export type Resource = { id: number; label: string; url: string; originName: string; mime: string };
