/*
 * Loads a period's children for one kind of review and shows a tab for each state. One request
 * serves all tabs, so each list gets its own children as well as the shared request.
 */
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { TabBar, TabView } from '#/kit';
import { getPeriodDetail } from '#/screens/commBook/requests/reviews';
import type { Id } from '#/services/serviceAddresses';
import { reviewStates } from './reviewStates';
import { StudentList } from './StudentList';

/** The children of a period, grouped by the state of their review of one kind. */
export function PerformanceInSchool({ periodId, behaveType }: { periodId: Id; behaveType: number }) {
  const groups = useRequest(getPeriodDetail, [{ periodId, behaveType }]);
  return (
    <Loaded request={groups}>
      {(all) => {
        // The tabs follow `reviewStates`, not the answer: a state without a group still gets a
        // tab, such as "未发送(0)". The key leaves out the count, so a tab keeps its identity when
        // children move to another state.
        const tabs = (reviewStates[behaveType] ?? []).map((state) => {
          const students = all.find(({ type }) => Number(type) === state.type)?.list ?? [];
          return { key: state.label, title: `${state.label}(${students.length})`, state, students };
        });
        return (
          <TabView
            routes={tabs}
            swipeEnabled={false}
            renderTabBar={(props) => <TabBar {...props} renderIndicator={() => null} />}
            renderScene={({ state, students }) => (
              <StudentList
                periodId={periodId}
                behaveType={behaveType}
                state={state}
                students={students}
                request={groups}
              />
            )}
          />
        );
      }}
    </Loaded>
  );
}
