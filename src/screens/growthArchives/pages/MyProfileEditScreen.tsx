import { ListItem } from '#/components/controls/ListItem';
import { navigate } from '#/components/navigation/navigate';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { actionSheet, ListSection, pickDate, ScrollView, toast } from '#/kit';
import { themeColors } from '#/theme';
import { platformTime } from '#/utils/platformTime';
import { ageAt } from './pageContent';
import { type PageParams, usePageForm } from './usePageForm';

const empty = { name: '', avatar: '', gender: '', class: '', age: '' };

/** Edits the album's page with the child's profile. */
export function MyProfileEditScreen({ route }: ScreenProps<'GrowthArchivesStack', PageParams>) {
  const { record, change, upload, submit, isBusy } = usePageForm(route.params, empty);
  useHeaderButton(record.data && '保存', submit, { disabled: isBusy });

  const changeName = (value: string) =>
    navigate('CommonStack', {
      screen: 'TextEditScreen',
      params: { title: '修改姓名', value, callback: (name) => change({ name }) },
    });
  const changeAge = async () => {
    const birthday = await pickDate({ title: '出生日期', mode: 'date' });
    if (!birthday) return;
    const age = ageAt(platformTime(), birthday);
    if (age === '') toast.middle('请选择正确的日期');
    change({ age });
  };
  const changeGender = () =>
    actionSheet({ entries: ['男', '女'].map((gender) => ({ text: gender, onPress: () => change({ gender }) })) });

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={record}>
        {(child) => (
          <ScrollView>
            <ListSection>
              <ListItem
                title="头像"
                imageUrl={child.avatar}
                onPress={() => void upload.handleCropPicker(400, 400, ({ url }) => change({ avatar: url }))}
              />
              <ListItem title="姓名" value={child.name} onPress={() => changeName(child.name)} />
              <ListItem title="年龄" value={`${child.age}岁`} onPress={changeAge} />
              <ListItem title="性别" value={child.gender} onPress={changeGender} />
              <ListItem title="班级" value={child.class} />
            </ListSection>
          </ScrollView>
        )}
      </Loaded>
    </Container>
  );
}
