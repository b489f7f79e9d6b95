import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useClassRequest } from '#/components/school/useClassRequest';
import { useFaceTerminal } from '#/components/school/useFaceTerminal';
import { TabView, Text } from '#/kit';
import { getFaceList } from '#/screens/face/requests';
import { useClassPickerStore } from '#/store/useClassPickerStore';
import { px, themeColors } from '#/theme';
import { ParentFaceList } from './ParentFaceList';
import { useFaceHelp } from './useFaceHelp';

/** The children of a class in two tabs: with a face photo, and without one. */
export function ParentFaceListScreen() {
  const faces = useClassFaces();
  const terminal = useFaceTerminal();
  const [tab, setTab] = useState('unenrolled'); // stays when another class is chosen
  useFaceHelp();

  return (
    <Container>
      <Loaded request={faces}>
        {({ unenrolledList, enrolledList }) => (
          <>
            {terminal.data === false && <Completion enrolled={enrolledList.length} missing={unenrolledList.length} />}
            <TabView
              routes={[
                { key: 'unenrolled', title: `未录入 (${unenrolledList.length})`, people: unenrolledList },
                { key: 'enrolled', title: `已录入 (${enrolledList.length})`, people: enrolledList },
              ]}
              tab={tab}
              onChange={setTab}
              swipeEnabled={false}
              renderScene={({ people }) => <ParentFaceList request={faces} people={people} />}
            />
          </>
        )}
      </Loaded>
    </Container>
  );
}

function useClassFaces() {
  const classId = useClassPickerStore((state) => state.classId);
  return useClassRequest(getFaceList, [{ type: 2, schDeptId: classId }], {
    needsClass: classId === '',
    none: { enrolledList: [], unenrolledList: [] },
  });
}

/** Shown without a terminal: then the faces are only used to find the children in pictures. */
function Completion({ enrolled, missing }: { enrolled: number; missing: number }) {
  const percent = Math.round((enrolled * 100) / (enrolled + missing || 1));
  return (
    <View style={styles.completion}>
      <Text variant="p2" color="gray400">
        本班宝贝人脸录入完成率为
        <Text variant="h3">{percent}%</Text>
        ，宝贝人脸没有采集，老师发动态，系统就没法帮老师按宝贝归类照片。
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  completion: {
    marginHorizontal: px(16),
    marginVertical: px(8),
    padding: px(12),
    borderRadius: px(8),
    backgroundColor: themeColors.gray50,
  },
});
