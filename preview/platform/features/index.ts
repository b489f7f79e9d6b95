import type { Feature } from '../feature.ts';
import { activity } from './activity/feature.ts';
import { ai } from './ai/feature.ts';
import { approval } from './approval/feature.ts';
import { attendance } from './attendance/feature.ts';
import { babyTask } from './babyTask/feature.ts';
import { book } from './book/feature.ts';
import { checkUp } from './checkUp/feature.ts';
import { circleOfFriends } from './circleOfFriends/feature.ts';
import { commBook } from './commBook/feature.ts';
import { common } from './common/feature.ts';
import { contactList } from './contactList/feature.ts';
import { contract } from './contract/feature.ts';
import { discover } from './discover/feature.ts';
import { drinkWater } from './drinkWater/feature.ts';
import { entrust } from './entrust/feature.ts';
import { example } from './example/feature.ts';
import { face } from './face/feature.ts';
import { faceAlbum } from './faceAlbum/feature.ts';
import { form } from './form/feature.ts';
import { growthArchives } from './growthArchives/feature.ts';
import { hardware } from './hardware/feature.ts';
import { listening } from './listening/feature.ts';
import { management } from './management/feature.ts';
import { medicine } from './medicine/feature.ts';
import { meet } from './meet/feature.ts';
import { member } from './member/feature.ts';
import { moments } from './moments/feature.ts';
import { notice } from './notice/feature.ts';
import { point } from './point/feature.ts';
import { recipe } from './recipe/feature.ts';
import { tavrelBaby } from './tavrelBaby/feature.ts';
import { wallet } from './wallet/feature.ts';
import { weeklyPlan } from './weeklyPlan/feature.ts';
import { workflow } from './workflow/feature.ts';

/** All features, in the order of the host's home. */
export const features: Feature[] = [
  attendance,
  notice,
  contactList,
  face,
  approval,
  management,
  recipe,
  circleOfFriends,
  tavrelBaby,
  growthArchives,
  hardware,
  contract,
  workflow,
  wallet,
  point,
  member,
  activity,
  babyTask,
  medicine,
  commBook,
  form,
  discover,
  weeklyPlan,
  checkUp,
  book,
  drinkWater,
  faceAlbum,
  entrust,
  ai,
  meet,
  listening,
  moments,
  common,
  example,
];
