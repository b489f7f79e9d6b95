import { StyleSheet, View } from 'react-native';
import { Loaded } from '#/components/requests/Loaded';
import type { RequestState } from '#/components/requests/useRequest';
import { CheckMark, Pressable, Text } from '#/kit';
import type { BabyOnlineParent } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import { useTime } from '#/services/useTime';
import { hairlineWidth, px, themeColors } from '#/theme';
import { openStateText } from '#/utils/openState';

type Props = {
  family: RequestState<BabyOnlineParent[]>;
  /** For whom the video is bought. */
  openUser: Id[];
  /** Missing if the user can't choose the people. */
  onToggle?: (person: BabyOnlineParent) => void;
};

/** The child's family; says who can already watch. */
export const PersonList = ({ family, openUser, onToggle }: Props) => (
  <View style={styles.list}>
    <Text role="heading" variant="h2">
      开通人员
    </Text>
    <Loaded request={family} isSmall>
      {(people) =>
        people.map((person) => {
          const isChosen = openUser.some((id) => String(id) === String(person.id));
          return (
            <Pressable
              key={person.id}
              role={onToggle ? 'checkbox' : 'none'}
              aria-checked={isChosen}
              disabled={!onToggle}
              onPress={() => onToggle?.(person)}
              style={styles.row}
            >
              <Text variant="p1" numberOfLines={2} style={styles.text}>
                {person.name}
                {person.mobile ? `(${person.mobile})` : ''}(<State expireTime={person.expireTime} />)
              </Text>
              {(onToggle || isChosen) && <CheckMark isChecked={isChosen} />}
            </Pressable>
          );
        })
      }
    </Loaded>
  </View>
);

const State = ({ expireTime }: Pick<BabyOnlineParent, 'expireTime'>) =>
  useTime((now) => openStateText(expireTime, now));

const styles = StyleSheet.create({
  list: { minHeight: px(120), paddingTop: px(16), borderTopWidth: hairlineWidth, borderColor: themeColors.gray100 },
  row: { flexDirection: 'row', alignItems: 'center', gap: px(12), minHeight: px(52) },
  text: { flex: 1 },
});
