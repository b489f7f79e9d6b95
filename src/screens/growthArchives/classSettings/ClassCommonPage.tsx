import { StyleSheet } from 'react-native';
import { Segments, TabView } from '#/kit';
import type { ClassKey } from '#/screens/growthArchives/requests/archives';
import { px } from '#/theme';
import { ClassTemplate } from './ClassTemplate';
import { classPages } from './classPages';
import { useClassPageForm } from './useClassPageForm';

type Props = ClassKey & {
  /** 0 photo wall, 1 group photo, 2 the teachers' film. */
  initialSubTab?: number;
};

/** The pages that the albums of a class have in its last semester. */
export function ClassCommonPage({ initialSubTab = 0, ...classKey }: Props) {
  const forms = {
    photoWall: useClassPageForm(classPages[0], classKey),
    groupPhoto: useClassPageForm(classPages[1], classKey),
    blessingVideo: useClassPageForm(classPages[2], classKey),
  };
  // The pages stay mounted when the user switches between them: a film may take minutes to upload.
  return (
    <TabView
      routes={classPages.map(({ name, label }) => ({ key: name, title: label }))}
      initialTab={classPages[initialSubTab]?.name}
      swipeEnabled={false}
      renderTabBar={({ navigationState: { routes, index }, jumpTo }) => (
        <Segments
          options={routes.map(({ key, title }) => ({ label: title, value: key }))}
          value={routes[index]?.key}
          onChange={jumpTo}
          style={styles.pages}
        />
      )}
      renderScene={({ key }) => <ClassTemplate form={forms[key]} classId={classKey.deptId} />}
    />
  );
}

const styles = StyleSheet.create({ pages: { margin: px(16), marginBottom: px(4) } });
