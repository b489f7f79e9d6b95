import { type Ref, useState } from 'react';
import { Image, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { drinkWaterImages } from '#/assets/images/drinkWater';
import { CheckRow } from '#/components/choosing/CheckRow';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { SearchBar, Sheet, type SheetHandle, SheetHeader, useSheet } from '#/kit';
import { apiGetStudents, type StudentCup } from '#/screens/drinkWater/requests';
import type { Id } from '#/services/serviceAddresses';
import { deviceHeight, px } from '#/theme';

export type Child = Pick<StudentCup, 'studentId' | 'studentName'> & { avatar?: string };

type Props = {
  ref: Ref<SheetHandle>;
  deptId: Id;
  /** Called on each tick, before the user confirms. */
  onChoose: (child: Child) => void;
  onCancel: () => void;
};

/** Lets the user choose a child without a cup from a class. It resets each time it opens. */
export function ChildSheet({ ref, deptId, onChoose, onCancel }: Props) {
  const sheet = useSheet(ref);
  const cancel = () => {
    sheet.current?.close();
    onCancel();
  };
  return (
    <Sheet ref={sheet} resetsOnOpen>
      <SheetHeader onCancel={cancel} onConfirm={() => sheet.current?.close()} />
      <Children deptId={deptId} onChoose={onChoose} />
    </Sheet>
  );
}

function Children({ deptId, onChoose }: Pick<Props, 'deptId' | 'onChoose'>) {
  const [studentName, setStudentName] = useState('');
  const [ticked, setTicked] = useState<Id>();
  const children = useRequest(apiGetStudents, [{ classId: deptId, status: 2, studentName }]);
  return (
    <View style={{ height: deviceHeight * 0.6 }}>
      <SearchBar placeholder="请输入宝贝姓名" onSearch={setStudentName} style={{ margin: px(12) }} />
      <PagedList
        role="radiogroup"
        request={children}
        keyExtractor={({ studentId }) => String(studentId)}
        renderItem={({ item }) => (
          <CheckRow
            title={item.studentName}
            picture={commonImages.babyHeaderIcon}
            avatar={item.avatar}
            isRadio
            isChecked={item.studentId === ticked}
            mark={item.studentId === ticked && <Tick />}
            onPress={() => {
              setTicked(item.studentId);
              onChoose(item);
            }}
          />
        )}
        emptyDataText="暂无数据"
      />
    </View>
  );
}

const Tick = () => <Image source={drinkWaterImages.checkedGreen} style={{ width: px(20), height: px(20) }} />;
