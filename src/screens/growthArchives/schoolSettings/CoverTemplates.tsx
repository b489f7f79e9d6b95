import { StyleSheet, View } from 'react-native';
import { Title } from '#/components/page/Title';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { Empty, Icon, Picture, Pressable, ScrollView } from '#/kit';
import { type GradeCovers, getCover, setCover } from '#/screens/growthArchives/requests/schoolPages';
import type { Id } from '#/services/serviceAddresses';
import { px, unitWidth } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';
import { pageCard } from './pageCard';

/** Chooses the cover for the archives of each grade. */
export function CoverTemplates({ semesterId }: { semesterId: Id }) {
  const covers = useRequest(getCover, [{ semesterId }]);
  return (
    <Loaded request={covers}>
      {(grades) => (
        <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
          {grades.length === 0 && <Empty />}
          {grades.map((grade) => (
            <Grade key={grade.gradeId} semesterId={semesterId} grade={grade} answeredAt={covers.answeredAt} />
          ))}
        </ScrollView>
      )}
    </Loaded>
  );
}

type Props = { semesterId: Id; grade: GradeCovers; answeredAt: number };

function Grade({ semesterId, grade: { gradeId, gradeName, coverInfo }, answeredAt }: Props) {
  const choosing = useAction((themeId: Id) => setCover({ semesterId, gradeId, themeId }), { success: '设置成功' });
  const [chosenId = coverInfo?.find(({ checked }) => checked === 1)?.themeId] = choosing.sentArgs(answeredAt) ?? [];
  return (
    <>
      <Title name={gradeName} />
      <View style={pageCard.grid}>
        {coverInfo?.map(({ themeId, url }, index) => (
          <Pressable
            key={themeId}
            role="radio"
            aria-label={`${gradeName}封面${index + 1}`}
            aria-checked={themeId === chosenId}
            onPress={() => choosing.run(themeId)}
            style={pageCard.card}
          >
            <Picture uri={imageThumbnail(url, 208, 294)} style={pageCard.picture} />
            {themeId === chosenId && (
              <>
                <View style={styles.corner} />
                <View style={styles.mark}>
                  <Icon name="check" size={px(14)} color="#fff" />
                </View>
              </>
            )}
          </Pressable>
        ))}
      </View>
    </>
  );
}

const CORNER = 64 * unitWidth;

const styles = StyleSheet.create({
  // A triangle: a box of size 0 with two borders, one of them transparent.
  corner: {
    position: 'absolute',
    top: 0,
    right: 0,
    borderTopWidth: CORNER,
    borderTopColor: 'rgba(0, 0, 0, .6)',
    borderLeftWidth: CORNER,
    borderLeftColor: 'transparent',
  },
  mark: { position: 'absolute', top: px(3), right: px(3) },
});
