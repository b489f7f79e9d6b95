import type { GradeClassNode } from '#/services/requests/school';

/** The chosen classes, those of the grade changed last first, and the ids of the grades whose classes are all chosen. */
export type ClassChoice = { classes: GradeClassNode[]; grades: GradeClassNode['id'][] };

export type ClassChoiceAction =
  | { type: 'toggleAll'; tree: GradeClassNode[] }
  | { type: 'toggleGrade'; grade: GradeClassNode }
  | { type: 'toggleClass'; grade: GradeClassNode; node: GradeClassNode }
  | { type: 'only' | 'remove'; node: GradeClassNode };

/** What is chosen when the picker opens: the caller's classes, in the order of the tree. */
export function firstChoice(tree: GradeClassNode[], ids: GradeClassNode['id'][]): ClassChoice {
  const chosenIds = new Set(ids.map(String));
  const chosen = (node: GradeClassNode) => chosenIds.has(String(node.id));
  return {
    classes: tree.flatMap(classesOf).filter(chosen),
    grades: tree.filter((grade) => classesOf(grade).length > 0 && classesOf(grade).every(chosen)).map(idOf),
  };
}

export function chooseClasses(choice: ClassChoice, action: ClassChoiceAction): ClassChoice {
  switch (action.type) {
    case 'toggleAll':
      return choice.grades.length === action.tree.length
        ? { classes: [], grades: [] }
        : { classes: action.tree.flatMap(classesOf), grades: action.tree.map(idOf) };
    case 'toggleGrade': {
      const areAllChosen = !choice.grades.includes(action.grade.id);
      return withGrade(choice, action.grade, areAllChosen ? classesOf(action.grade) : [], areAllChosen);
    }
    case 'toggleClass': {
      const isChosen = (node: GradeClassNode) => isChosenIn(choice, node) !== (node.id === action.node.id);
      const classes = classesOf(action.grade).filter(isChosen);
      return withGrade(choice, action.grade, classes, classes.length === classesOf(action.grade).length);
    }
    case 'only':
      return { ...choice, classes: [action.node] };
    case 'remove':
      return {
        classes: choice.classes.filter((node) => node.id !== action.node.id),
        grades: choice.grades.filter((id) => id !== action.node.parentId),
      };
  }
}

export const classesOf = (grade: GradeClassNode) => grade.children ?? [];
export const isChosenIn = (choice: ClassChoice, node: GradeClassNode) =>
  choice.classes.some((chosen) => chosen.id === node.id);

const idOf = (node: GradeClassNode) => node.id;

/** The changed grade's classes go to the front of `classes`; if all of them are chosen, its id goes to the end of `grades`. */
function withGrade(choice: ClassChoice, grade: GradeClassNode, classes: GradeClassNode[], areAllChosen: boolean) {
  const own = new Set(classesOf(grade).map(idOf));
  const grades = choice.grades.filter((id) => id !== grade.id);
  return {
    classes: [...classes, ...choice.classes.filter((node) => !own.has(node.id))],
    grades: areAllChosen ? [...grades, grade.id] : grades,
  };
}
