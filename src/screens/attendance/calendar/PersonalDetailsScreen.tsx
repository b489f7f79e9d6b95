import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { CalendarNotes } from './CalendarNotes';
import type { CalendarParams } from './person';
import { usePerson } from './usePerson';

/** The calendar of a person who was chosen in a list. */
export function PersonalDetailsScreen({ route }: ScreenProps<'AttendanceStack', CalendarParams>) {
  useTitle(usePerson(route.params).name);
  return (
    <Container>
      <CalendarNotes {...route.params} />
    </Container>
  );
}
