/*
 * Lists the current choices as rows, each of which opens the screen that can change it. A row
 * passes its present choice along with a callback, the screen calls back with the new one, and the
 * redraw shows it. The choices are independent of each other and last as long as this page stays
 * mounted.
 */
import { useState } from 'react';
import { push } from '#/components/navigation/navigate';
import type { Target } from '#/components/navigation/routes';
import { ListRow, ListSection } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { GalleryPage } from './GalleryPage';

type Named = { id: Id; name: string };

/**
 * Joins the names with 、 and shows 无 for an empty list, whose joined text is ''.
 */
const namesOf = (chosen: Named[]) => chosen.map(({ name }) => name).join('、') || '无';
/**
 * Several of the screens take the present choice as bare ids, so the names are dropped here.
 */
const idsOf = (chosen: Named[]) => chosen.map(({ id }) => id);

/** Opens the shared screens that choose classes, people, departments, a role and an address, and shows the results. */
export function SelectionsPage() {
  const [classes, setClasses] = useState<Named[]>([]);
  // This callback delivers the class along with the students, so both are stored and replaced as
  // one value. Before a choice is made the class is missing and the row says 无班级.
  const [students, setStudents] = useState<{ data: Named[]; class?: Named }>({ data: [] });
  // Comes from the same student screen with `alone: true`. It stays a list, so `idsOf` and
  // `namesOf` work on it unchanged.
  const [child, setChild] = useState<Named[]>([]);
  // The row counts everyone but names the first three: with five people it reads 5人 and three
  // names.
  const [staff, setStaff] = useState<Named[]>([]);
  // Passed back as whole objects, unlike the classes, students and teachers, which go as ids.
  const [departments, setDepartments] = useState<Named[]>([]);
  // Undefined until a role is chosen, as is `address`; their rows then show 无.
  const [role, setRole] = useState<{ id?: Id; roleName?: string; name?: string }>();
  const [address, setAddress] = useState<{ id: Id; full_address: string }>();
  // Returns the press handler, so nothing opens during render. The target is built anew on each
  // render and therefore carries the latest choice.
  const open = (target: Target<'CommonStack'>) => () => push('CommonStack', target);

  return (
    <GalleryPage>
      <ListSection title="选择的结果">
        <ListRow
          title="班级"
          description={namesOf(classes)}
          onPress={open({ screen: 'SelectClassScreen', params: { classDatas: idsOf(classes), callback: setClasses } })}
        />
        <ListRow
          title="学生"
          description={`${students.class?.name ?? '无班级'}：${namesOf(students.data)}`}
          onPress={open({
            screen: 'SelectStudentScreen',
            params: { echoData: idsOf(students.data), callback: setStudents },
          })}
        />
        <ListRow
          title="一名学生"
          description={namesOf(child)}
          onPress={open({
            screen: 'SelectStudentScreen',
            params: {
              alone: true,
              echoData: idsOf(child),
              // The screen answers with an object; only its `data` is kept here, and the class is
              // dropped.
              callback: ({ data }: { data: Named[] }) => setChild(data),
            },
          })}
        />
        <ListRow
          title="老师"
          description={`${staff.length}人：${namesOf(staff.slice(0, 3))}`}
          onPress={open({ screen: 'SelectTeacherScreen', params: { teacherDatas: idsOf(staff), callback: setStaff } })}
        />
        <ListRow
          title="部门"
          description={namesOf(departments)}
          onPress={open({
            screen: 'SelectDepartmentScreen',
            params: { selectedData: departments, callback: setDepartments },
          })}
        />
        <ListRow
          title="角色"
          description={role?.roleName ?? '无'}
          onPress={open({
            screen: 'SelectRoleScreen',
            params: { selectedData: role, disableAdmin: true, callback: setRole },
          })}
        />
        <ListRow
          title="地址"
          description={address?.full_address ?? '无'}
          onPress={open({ screen: 'AddressScreen', params: { id: address?.id, callback: setAddress } })}
        />
      </ListSection>
    </GalleryPage>
  );
}
