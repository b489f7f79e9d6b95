import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Loading } from '#/components/page/Loading';
import { Loaded } from '#/components/requests/Loaded';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { useFaceTerminal } from '#/components/school/useFaceTerminal';
import { useStudentName } from '#/components/school/useName';
import { AgreementBar, useAgreement } from '#/screens/face/AgreementBar';
import { getFaceDetail } from '#/screens/face/requests';
import { Analytics } from '#/services/analytics/Analytics';
import { hasPermission } from '#/services/host';
import type { Id } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { themeColors } from '#/theme';
import { isTeacher } from '#/utils/build';
import { ChildFace } from './ChildFace';
import { FaceTile, TILE_GAP } from './FaceTile';
import { familySlots, ownSlot } from './familySlots';
import { useFaceHelp } from './useFaceHelp';
import { useSlotActions } from './useSlotActions';

type Params = {
  /** The child; parents open the screen without it, for their own child. */
  id: Id | null;
  name: string;
};

/** The faces of a child and its family. If the school has no terminal, only the child's own face is used. */
export function ParentFaceScreen({ route }: ScreenProps<'FaceStack', Params>) {
  const ownChildId = userStore((user) => user.studentId);
  const { id } = route.params ?? {};
  const name = useStudentName(id ?? '', route.params?.name);
  const studentId = id || ownChildId;
  useTitle(name || '学生人脸录入');
  useFaceHelp();

  const { data: hasTerminal, isLoading } = useFaceTerminal();
  // If the request fails, the page shows the child's own face, which every school uses.
  const isTerminalKnown = hasTerminal !== undefined || !isLoading;
  const faces = useRequest(getFaceDetail, [{ studentId }]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: counts the family's page and the child's page separately
  useEffect(
    () => Analytics.track('faceInput_homepage', { faceInput_pagename: '学生人脸录入' }),
    [Boolean(hasTerminal)],
  );

  const { runIfAgreed, ...agreement } = useAgreement();
  const actions = useSlotActions({
    studentId,
    studentName: name ?? '',
    needsCard: faces.data?.isNeedBindCard === 1,
    runIfAgreed,
  });

  const canEdit = hasTerminal || !isTeacher || hasPermission('parent_face');

  return (
    <Container backgroundColor={themeColors.gray50}>
      {isTerminalKnown ? (
        <Loaded request={faces}>
          {({ faceList }) => (
            <>
              {hasTerminal ? (
                <PagedList
                  request={faces}
                  data={familySlots(faceList)}
                  numColumns={2}
                  keyExtractor={({ name }) => name}
                  renderItem={({ item }) => <FaceTile slot={item} actions={actions} />}
                  contentContainerStyle={styles.family}
                  columnWrapperStyle={styles.line}
                />
              ) : (
                <ChildFace slot={ownSlot(faceList)} actions={canEdit ? actions : undefined} />
              )}
              {canEdit && <AgreementBar {...agreement} />}
            </>
          )}
        </Loaded>
      ) : (
        <Loading />
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  family: { flexGrow: 1, gap: TILE_GAP, padding: TILE_GAP },
  line: { gap: TILE_GAP },
});
