import { getContactsPermissions } from '#/components/media/permissions';
import { contactsPermission, requestContactsPermission } from '#/device/contacts';
import { toast } from '#/kit';
import { settings } from '#/settings';

/** Asks for permission to read the phone's contacts, then calls `open`. If access is refused, the user sees a message. */
export async function openContacts(open: () => void) {
  if (settings.os !== 'ios') {
    if (await getContactsPermissions(open)) open();
    return;
  }
  const permission = await contactsPermission();
  if (permission === 'denied') {
    toast.middle('访问通讯录权限没打开，请在iPhone的“设置-隐私”选项中,允许访问您的通讯录');
    return;
  }
  if (permission === 'undetermined') await requestContactsPermission();
  open(); // without the permission, the contacts' screen shows a message
}
