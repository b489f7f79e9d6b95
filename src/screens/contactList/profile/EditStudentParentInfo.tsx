import { commonImages } from '#/assets/images/common';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { ListSection, ScrollView } from '#/kit';
import { editParentInfo, getParentDetail } from '#/screens/contactList/requests/parents';
import type { Id } from '#/services/serviceAddresses';
import { themeColors } from '#/theme';
import { NameRow } from './NameRow';
import { PictureRow } from './PictureRow';
import { useProfile } from './useProfile';

/** `id`: a relative of the child `studentId`. */
type Params = { id: Id; studentId: Id };

/** Edits the picture and the name of a relative. */
export function EditStudentParentInfo({ route }: ScreenProps<'ContactStack', Params>) {
  const { id = '', studentId = '' } = route.params ?? {};
  const { record, change, changePicture } = useProfile(getParentDetail, [{ id, studentId }], {
    save: ({ id, name, avatar }) => editParentInfo({ id, name, avatar }),
    success: '修改成功',
  });
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={record}>
        {({ name, avatar }) => (
          <ScrollView>
            <ListSection>
              <PictureRow
                title="个人头像"
                uri={avatar}
                fallback={commonImages.babyHeaderIcon}
                onPress={changePicture}
              />
              <NameRow name={name} onChange={(next) => change({ name: next })} />
            </ListSection>
          </ScrollView>
        )}
      </Loaded>
    </Container>
  );
}
