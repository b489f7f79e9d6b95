import { HeaderClassPicker } from '#/components/school/HeaderClassPicker';
import { useBookStore } from '#/store/useBookStore';

/** Chooses the class to which books are lent. */
export function CustomHeader() {
  const { deptId, deptName, setDeptId, setDeptName } = useBookStore();
  return (
    <HeaderClassPicker
      classId={deptId}
      className={deptName}
      setClass={({ classId, className }) => {
        setDeptId(classId);
        setDeptName(className);
      }}
    />
  );
}
