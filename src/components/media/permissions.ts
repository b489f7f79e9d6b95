import { hasPhonePermission, requestPhonePermission } from '#/device/permission';
import { confirm, toast } from '#/kit';
import { settings } from '#/settings';

/** Calls `onGranted` if the app may save pictures on the phone. Asks the user first if needed. */
export const getStoragePermissions = (onGranted: () => void) => withPermission('storage', onGranted);

/** Calls `onGranted` if the app may use the microphone. Asks the user first if needed. */
export const getRecordAudioPermissions = (onGranted: () => void) => withPermission('microphone', onGranted);

/** Returns true if the app may already read the contacts. Otherwise it asks the user, and calls `onGranted` if they agree. */
export async function getContactsPermissions(onGranted: () => void): Promise<boolean | undefined> {
  try {
    if (await isGranted('contacts')) return true;
  } catch {
    return false;
  }
  void requestPermission('contacts', onGranted);
  return undefined;
}

function withPermission(permission: keyof typeof texts, onGranted: () => void) {
  isGranted(permission).then(
    (granted) => (granted ? onGranted() : requestPermission(permission, onGranted)),
    () => {},
  );
}

/** Always true on an iPhone, which asks the user by itself at the first use. */
const isGranted = async (permission: keyof typeof texts) => settings.os === 'ios' || hasPhonePermission(permission);

/** Tells the user the reason before the system asks: the system may not ask again after a refusal. */
async function requestPermission(permission: keyof typeof texts, onGranted: () => void) {
  const { title, content, blocked, refused } = texts[permission];
  if (!(await confirm({ title, content, confirmText: '去授权', cancelText: '取消' }))) return;
  const answer = await requestPhonePermission(permission).catch(() => undefined);
  if (answer === 'granted') onGranted();
  else if (answer) toast.middle(answer === 'never_ask_again' ? blocked : refused);
}

const texts = {
  storage: {
    title: '申请手机存储权限',
    content: '手机存储权限将被用于文件的读取与写入，如数据缓存、图片的选择与保存',
    blocked: '你已拒绝过授权，请到设置中开启读写手机存储权限！',
    refused: '授权获取失败，请到设置中开启读写手机存储权限！',
  },
  microphone: {
    title: '申请录音权限',
    content: '需要授权APP访问您的麦克风，以便于在亲子任务中发布录音',
    blocked: '你已拒绝过授权，请到系统设置中开启麦克风权限！',
    refused: '授权获取失败，请到设置中开启麦克风权限！',
  },
  contacts: {
    title: '申请访问通讯录',
    content: '需要访问您的通讯录是为了直接添加联系人到宝贝亲友当中',
    blocked: '你已拒绝过授权，请到系统设置中开启通讯录权限！',
    refused: '授权获取失败，请到设置中开启读写手机通讯录权限！',
  },
};
