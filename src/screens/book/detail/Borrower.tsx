import { ListRow } from '#/kit';

/** Who gets the book, or brings it back: read before the button below is pressed. */
export const Borrower = ({ name }: { name: string }) => <ListRow title="借阅学生" value={name} />;
