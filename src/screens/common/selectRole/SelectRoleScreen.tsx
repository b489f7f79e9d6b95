import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckRow } from '#/components/choosing/CheckRow';
import type { ScreenProps } from '#/components/navigation/routes';
import { useConfirmButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { getRolesList, type Role } from '#/services/requests/school';
import { hairlineWidth, px, themeColors } from '#/theme';

/** The chosen role that a caller passes may have little more than its id. */
type ChosenRole = Partial<Role>;

type Params = {
  selectedData: ChosenRole;
  /** Administrator roles can't be chosen. */
  disableAdmin: boolean;
  /** Called with `selectedData` if the user hasn't pressed any row. */
  callback: (role: ChosenRole) => void;
};

/** Chooses one role for a member of staff. */
export function SelectRoleScreen({ route }: ScreenProps<'CommonStack', Params>) {
  const { selectedData = {}, disableAdmin = false, callback } = route.params ?? {};
  const roles = useRequest(getRolesList, []);
  const [chosen, setChosen] = useState(selectedData);

  useConfirmButton('确定', () => callback?.(chosen));

  return (
    <Container>
      <PagedList
        role="radiogroup"
        request={roles}
        keyExtractor={(role) => String(role.id)}
        ItemSeparatorComponent={Line}
        renderItem={({ item }) => (
          <CheckRow
            title={item.roleName}
            isRadio
            isChecked={String(item.id) === String(chosen.id)}
            isDisabled={disableAdmin && item.isAdmin === 1}
            onPress={() => setChosen(item)}
          />
        )}
      />
    </Container>
  );
}

const Line = () => <View style={styles.line} />;

const styles = StyleSheet.create({
  line: { height: hairlineWidth, marginLeft: px(16), backgroundColor: themeColors.gray100 },
});
