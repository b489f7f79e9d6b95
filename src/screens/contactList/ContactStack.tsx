import { featureStack } from '#/components/navigation/featureStack';
import { notByLink } from '#/utils/links';
import { StudentDetailScreen } from './child/StudentDetailScreen';
import { StudentParentDetailScreen } from './child/StudentParentDetailScreen';
import { StudentParentListScreen } from './child/StudentParentListScreen';
import { AddParentScreen } from './forms/AddParentScreen';
import { AddStudentScreen } from './forms/AddStudentScreen';
import { AddTeacherScreen } from './forms/AddTeacherScreen';
import { InviteScreen } from './invite/InviteScreen';
import { EditStudentInfo } from './profile/EditStudentInfo';
import { EditStudentParentInfo } from './profile/EditStudentParentInfo';
import { EditTeacherDetailInfo } from './profile/EditTeacherDetailInfo';
import { CheckUserEditScreen } from './review/CheckUserEditScreen';
import { SearchScreen } from './search/SearchScreen';
import { TeacherChoose } from './staff/batch/TeacherChoose';
import { DepartmentDetailScreen } from './staff/DepartmentDetailScreen';
import { NoActiveTeacherScreen } from './staff/NoActiveTeacherScreen';
import { TeacherClassScreen } from './staff/TeacherClassScreen';
import { TeacherContactScreen } from './staff/TeacherContactScreen';
import { TeacherDepartmentScreen } from './staff/TeacherDepartmentScreen';
import { TeacherDetailScreen } from './staff/TeacherDetailScreen';
import { BatchOperationStudentScreen } from './students/BatchOperationStudentScreen';
import { ClassStudentListScreen } from './students/ClassStudentListScreen';
import { StudentContactScreen } from './students/StudentContactScreen';

/** The school's address book: staff by department, children by class with their families. */
export const ContactStack = featureStack({
  title: '老师管理',
  screens: {
    TeacherContactScreen: { title: '老师管理', screen: () => TeacherContactScreen },
    StudentContactScreen: { title: '学生管理', screen: () => StudentContactScreen },
    DepartmentDetailScreen: {
      title: '部门详情',
      screen: () => DepartmentDetailScreen,
      parse: { departmentName: notByLink },
    },
    TeacherDetailScreen: { title: '老师主页', screen: () => TeacherDetailScreen },
    EditTeacherDetailScreen: { title: '老师主页', screen: () => EditTeacherDetailInfo },
    TeacherDepartmentScreen: { title: '所在部门', screen: () => TeacherDepartmentScreen, byLink: 'bare' },
    TeacherClassScreen: { title: '所在班级', screen: () => TeacherClassScreen, byLink: 'bare' },
    ClassStudentListScreen: {
      title: '所在班级',
      screen: () => ClassStudentListScreen,
      parse: { className: notByLink },
    },
    /** A child's family; `id` is the child's. */
    StudentParentListScreen: { title: '宝贝通讯录', screen: () => StudentParentListScreen },
    StudentParentDetailScreen: {
      title: '学生家长详情',
      screen: () => StudentParentDetailScreen,
      parse: { relationIds: notByLink },
    },
    EditStudentInfoScreen: { title: '编辑学生信息', screen: () => EditStudentInfo },
    EditParentInfoScreen: { title: '个人资料', screen: () => EditStudentParentInfo },
    StudentDetailScreen: { title: '学生详情', screen: () => StudentDetailScreen },
    NoActiveTeacherScreen: { title: '未激活的老师', screen: () => NoActiveTeacherScreen },
    /** `type`: 1 children, 2 staff. */
    SearchScreen: {
      title: '',
      screen: () => SearchScreen,
      parse: { type: notByLink },
      options: { headerShown: false },
    },
    InviteScreen: { title: '邀请', screen: () => InviteScreen },
    /** The review of an application to join. `type`: 1 staff, otherwise a child. */
    CheckUserEditScreen: { title: '信息编辑', screen: () => CheckUserEditScreen },
    /** Adds a member of staff where no `id` is given. */
    AddEditTeacherScreen: { title: '添加老师', screen: () => AddTeacherScreen },
    BatchOperationTeacherScreen: { title: '老师管理', screen: () => TeacherChoose, byLink: 'bare' },
    /** Adds a child where no `studentId` is given. */
    AddEditStudentScreen: { title: '添加学生', screen: () => AddStudentScreen },
    BatchOperationStudentScreen: { title: '学生管理', screen: () => BatchOperationStudentScreen },
    /** `id`: the child's. `relationIds`: the relations that the family has already. */
    AddParentScreen: {
      title: '添加家长',
      screen: () => AddParentScreen,
      parse: { studentName: notByLink, relationIds: notByLink },
    },
  },
});
