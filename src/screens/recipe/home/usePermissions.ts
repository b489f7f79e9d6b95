import { hasPermission, type Permission } from '#/services/host';
import { isStaff, userStore } from '#/store/userStore';

export function usePermissions() {
  const staff = userStore(isStaff);
  const may = (code: Permission) => staff && hasPermission(code);
  return {
    staff,
    publish: may('cook_book_publish'),
    edit: may('cook_book_edit'),
    remove: may('cook_book_del'),
    copy: may('cook_book_copy'),
  };
}
