import type { SharePayload } from '#/services/host';
import { webUrl } from '#/services/serviceAddresses';
import type { SelectedClass } from '#/store/useClassPickerStore';
import { readableQuery } from '#/utils/address';
import { brandLogo, brandName } from '#/utils/build';

type InvitingSchool = { instId: string; instName: string };

/** The share card for new staff: it opens the form by which they join the school. */
export const staffInvitation = ({ instId, instName }: InvitingSchool): SharePayload => ({
  type: 0,
  title: `${instName}使用【${brandName}APP】的通知`,
  description: `请尽快填写信息并下载使用【${brandName}园丁版】`,
  thumbImage: brandLogo,
  url: `${webUrl`/invite/teacher`}?${readableQuery({ instId, instName })}`,
});

/** The share card for new families: it opens the form by which a child joins a class. */
export const familyInvitation = (
  { instId, instName }: InvitingSchool,
  { classId, className }: SelectedClass,
): SharePayload => ({
  type: 0,
  title: `${instName}邀请您下载${brandName}APP，开启家园共育`,
  description: '及时接收老师通知、查看孩子在园情况、顺畅进行家校沟通！',
  thumbImage: brandLogo,
  url: `${webUrl`/invite/student`}?${readableQuery({ instId, instName, classId, className })}`,
});
