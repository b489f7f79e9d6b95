import { useEffect } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { PagedList } from '#/components/requests/PagedList';
import { mapped, useRequest } from '#/components/requests/useRequest';
import { Empty, ListRow, Text } from '#/kit';
import { schDeptArchivesSummary } from '#/screens/growthArchives/requests/archives';
import { Analytics } from '#/services/analytics/Analytics';
import { isPrincipal, userStore } from '#/store/userStore';
import { px } from '#/theme';
import { Figure } from './Figure';
import { ListHead } from './ListHead';
import { useSemesters } from './useSemesters';

/** The classes of a member of staff, with how many of their archives can be bound. */
export function TeacherIndexScreen({ navigation }: ScreenProps<'GrowthArchivesStack'>) {
  const semesters = useSemesters();
  const { semesterId = '' } = semesters.semester ?? {};
  const summary = useRequest(schDeptArchivesSummary, [{ semesterId }], { when: semesterId !== '' });
  const classes = mapped(summary, ({ schDeptSummaryInfo }) => schDeptSummaryInfo ?? []);
  const canEditSettings = userStore(isPrincipal);
  const openSettings = () => navigation.navigate('SchoolArchivesSettingScreen');
  useEffect(() => Analytics.track('growth_teacherIndex'), []);

  return (
    <Container>
      <Loaded request={semesters.request}>
        {() => (
          <PagedList
            request={semesters.semester ? classes : mapped(semesters.request, () => [])}
            keyExtractor={({ schDeptId }) => String(schDeptId)}
            empty={<Empty emptyText={semesters.semester ? '暂无任教班级' : '没有设置学期'} />}
            _ListHeaderComponent={
              <ListHead
                semesters={semesters}
                settings={canEditSettings ? { title: '学校档案设置', open: openSettings } : undefined}
              >
                <Figure
                  value={summary.data?.allReachNum}
                  unit="份"
                  name="已成册"
                  explanation="档案页数符合打印要求的数量"
                />
              </ListHead>
            }
            // The header has to cover the line above the first row.
            ListHeaderComponentStyle={{ zIndex: 1 }}
            renderItem={({ item: { schDeptId, name, reachNum } }) => (
              <ListRow
                title={name}
                value={`已成册 ${reachNum} 份`}
                valueColor="#999EA8"
                onPress={() => navigation.navigate('ArchivesListScreen', { schDeptId, className: name })}
              />
            )}
            ListFooterComponent={
              <Text variant="p3" color="gray300" textAlign="center" style={{ padding: px(16) }}>
                这里仅展示您关联的任教班级
              </Text>
            }
          />
        )}
      </Loaded>
    </Container>
  );
}
