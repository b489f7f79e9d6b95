import { Text } from '#/kit';

/** The title of a part of a record. */
export const Title = ({ text }: { text: string }) => (
  <Text role="heading" variant="h2">
    {text}
  </Text>
);
