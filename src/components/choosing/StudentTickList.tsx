import type { ImageSourcePropType } from 'react-native';
import { Loading } from '#/components/page/Loading';
import { PagedList } from '#/components/requests/PagedList';
import type { ClassRow } from '#/components/school/useGradeClasses';
import type { EnrolledStudent } from '#/services/requests/school';
import { CHECK_ROW_HEIGHT } from './CheckRow';
import { TickClassRow } from './TickClassRow';
import { TickRow } from './TickRow';
import type { useStudentTicks } from './useStudentTicks';

type Props = {
  choice: ReturnType<typeof useStudentTicks>;
  /** Shows the children's pictures, and this one for children without a picture. */
  picture?: ImageSourcePropType;
};

type Row = ClassRow | EnrolledStudent;
const isClass = (row: Row): row is ClassRow => 'activation' in row;

/** The classes of the school, which open to show their children. */
export function StudentTickList({ choice, picture }: Props) {
  const { school, classes, students, ticks } = choice;
  const rows = classes.flatMap((row): Row[] => (choice.isOpen(row) ? [row, ...(students[row.classId] ?? [])] : [row]));
  return (
    <>
      <PagedList
        request={school}
        data={rows}
        keyExtractor={(row) => (isClass(row) ? `class ${row.classId}` : String(row.id))}
        renderItem={({ item }) =>
          isClass(item) ? (
            <TickClassRow
              row={item}
              students={(students[item.classId] ?? []).map(({ id }) => id)}
              isOpen={choice.isOpen(item)}
              ticks={ticks}
              onTick={choice.toggleTicks}
              onOpen={choice.toggleOpen}
            />
          ) : (
            <TickRow id={item.id} ticks={ticks} title={item.name} picture={picture} avatar={item.avatar} level={1} />
          )
        }
        getItemLayout={(_, index) => ({ index, offset: index * CHECK_ROW_HEIGHT, length: CHECK_ROW_HEIGHT })}
        initialNumToRender={16}
      />
      {choice.isLoading && <Loading />}
    </>
  );
}
