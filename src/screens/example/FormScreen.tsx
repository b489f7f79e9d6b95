import { Keyboard, StyleSheet, View } from 'react-native';
import { Container } from '#/components/page/Container';
import { useRecordForm } from '#/components/requests/useRecordForm';
import {
  Button,
  CheckList,
  confirm,
  FormItem,
  KeyboardScrollView,
  ListSection,
  pickDate,
  pickOptions,
  RadioList,
  Stepper,
  Switch,
  Text,
  TextArea,
  TextInput,
} from '#/kit';
import { px, themeColors } from '#/theme';
import { dayOf } from '#/utils/dates';
import { platformTime } from '#/utils/platformTime';
import { ImageUpload } from './ImageUpload';
import { checkProfile, emptyProfile, favorites, genders, residences } from './profile';

/** A long form with every kind of field. It checks the input, but sends nothing. */
export function FormScreen() {
  const { form, change, submit, problems } = useRecordForm({
    empty: emptyProfile,
    check: checkProfile,
    save: async () => {},
    unsaved: () =>
      confirm({ title: '放弃编辑', content: '您还有尚未保存的修改，确定放弃编辑吗？', cancelText: '继续编辑' }),
    success: '提交成功',
  });

  const chooseResidences = async () => {
    const chosen = await pickOptions({ title: '出生地', options: residences, value: form.residences });
    if (chosen) change({ residences: chosen.map((place) => place.value) });
  };
  const chooseBirthday = async () => {
    const value = form.birthday ? new Date(`${form.birthday}T00:00`) : undefined;
    const date = await pickDate({ title: '出生日期', value, maximum: new Date(platformTime()) });
    if (date) change({ birthday: dayOf(date) ?? undefined });
  };
  const input = (name: 'username' | 'email' | 'website') => ({
    value: form[name],
    onChangeText: (text: string) => change({ [name]: text }),
    placeholder: '请输入',
    textAlign: 'right' as const,
  });

  return (
    <Container backgroundColor={themeColors.gray50}>
      {/* Workaround: `keyboardDismissMode` of react-native-web closes the keyboard at every scroll, even if the browser scrolls to the
          focused field. Remove it when "on-drag" closes the keyboard only when the user drags. */}
      <KeyboardScrollView onScrollBeginDrag={() => Keyboard.dismiss()} contentContainerStyle={styles.page}>
        <ListSection>
          <FormItem title="姓名" isRequired problem={problems.username}>
            <TextInput {...input('username')} />
          </FormItem>
          <FormItem title="邮箱" isRequired problem={problems.email}>
            <TextInput {...input('email')} keyboardType="email-address" autoCapitalize="none" />
          </FormItem>
          <FormItem title="性别" isRequired problem={problems.gender}>
            <RadioList options={genders} value={form.gender} onChange={(gender) => change({ gender })} isInline />
          </FormItem>
          <FormItem title="年龄" isRequired problem={problems.age}>
            <Stepper value={form.age} onChange={(age) => change({ age })} />
          </FormItem>
          <FormItem title="爱好" isRequired problem={problems.favorites}>
            <CheckList
              options={favorites}
              value={form.favorites}
              onChange={(chosen) => change({ favorites: chosen })}
              isInline
            />
          </FormItem>
          <FormItem
            title="出生地"
            isRequired
            problem={problems.residences}
            value={form.residences.join(' ')}
            placeholder="请选择"
            onPress={chooseResidences}
          />
          <FormItem
            title="出生日期"
            isRequired
            problem={problems.birthday}
            value={form.birthday}
            placeholder="请选择"
            onPress={chooseBirthday}
          />
          <FormItem title="公开个人资料">
            <Switch value={form.public} onChange={(isPublic) => change({ public: isPublic })} />
          </FormItem>
          <FormItem title="个人头像" isStacked>
            <ImageUpload value={form.avatar} onGrantFail={() => {}}>
              <View style={styles.avatar}>
                <Text variant="p2" color="gray300">
                  上传照片
                </Text>
              </View>
            </ImageUpload>
          </FormItem>
          <FormItem title="个人简介" isStacked>
            <TextArea value={form.info} onChangeText={(info) => change({ info })} placeholder="请输入" boxed />
          </FormItem>
          <FormItem title="个人网站" isRequired problem={problems.website}>
            <TextInput {...input('website')} keyboardType="url" autoCapitalize="none" returnKeyType="done" />
          </FormItem>
        </ListSection>
        <View style={styles.foot}>
          <Button size="large" title="提交" onPress={submit} />
        </View>
      </KeyboardScrollView>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: px(32) },
  avatar: {
    width: px(100),
    height: px(100),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: px(8),
    borderColor: themeColors.gray200,
  },
  foot: { marginTop: px(24), marginHorizontal: px(12) },
});
