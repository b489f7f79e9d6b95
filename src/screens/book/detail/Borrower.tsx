import { ListRow } from '#/kit';

/** The child who borrows or returns the book, for the user to check before pressing the button below. */
export const Borrower = ({ name }: { name: string }) => <ListRow title="借阅学生" value={name} />;
