import { useCallback, useEffect, useMemo, useState } from 'react';
import { createTicks, type TickStore, toggled, untickMissing } from '#/components/choosing/ticks';
import { AlphabetFlatList } from '#/components/letters/AlphabetFlatList';
import { alphabetSections } from '#/components/letters/letterSections';
import type { ScreenProps } from '#/components/navigation/routes';
import { useReturnResult } from '#/components/navigation/useReturnResult';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Button, toast } from '#/kit';
import { getStaffsList, type StaffMember } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { CONTACT_HEIGHT, ContactItem } from './ContactItem';
import { TeacherBatchAction } from './TeacherBatchAction';

type Params = {
  /** 0 changes the ticked staff. Any other only picks staff, for `update`. */
  type: number;
  selectedTeachers: Id[];
  update: (staffIds: Id[]) => void;
};

const MAX_SELECTED = 20;

/** The staff in alphabetical order, to tick several of them for one action. */
export function TeacherChoose({ route }: ScreenProps<'ContactStack', Params>) {
  const { type = 0, selectedTeachers, update } = route.params ?? {};
  const staff = useRequest(getStaffsList, []);
  const sections = useMemo(() => alphabetSections(staff.data ?? []), [staff.data]);
  const [ticks] = useState(() => createTicks(selectedTeachers));

  const tick = useCallback(
    (id: Id) => {
      const { ids } = ticks.getState();
      if (ids.size >= MAX_SELECTED && !ids.has(id)) toast.middle(`批量操作最多可选择${MAX_SELECTED}人`);
      else ticks.setState({ ids: toggled(ids, [id]) });
    },
    [ticks],
  );
  const renderMember = useCallback(
    ({ item }: { item: StaffMember }) => <ContactItem member={item} ticks={ticks} onTick={tick} />,
    [ticks, tick],
  );
  useEffect(() => {
    const listed = staff.data?.map(({ id }) => id);
    if (listed) untickMissing(ticks, listed);
  }, [staff.data, ticks]);

  return (
    <Container>
      <Loaded request={staff} failure="获取老师失败！">
        {() => (
          <>
            <AlphabetFlatList data={sections} itemHeight={CONTACT_HEIGHT} renderItem={renderMember} />
            {Number(type) === 0 ? (
              <TeacherBatchAction ticks={ticks} onSuccess={() => ticks.setState(ticks.getInitialState())} />
            ) : (
              <Confirmation ticks={ticks} onConfirm={update} />
            )}
          </>
        )}
      </Loaded>
    </Container>
  );
}

function Confirmation({ ticks, onConfirm }: { ticks: TickStore; onConfirm?: (staffIds: Id[]) => void }) {
  const returnResult = useReturnResult(onConfirm);
  return (
    <BottomBar>
      <Button size="large" title="确定" onPress={() => void returnResult.run([...ticks.getState().ids])} />
    </BottomBar>
  );
}
