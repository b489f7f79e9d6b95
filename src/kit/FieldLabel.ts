import { createContext, useContext } from 'react';

/** The text that stands beside a control, for those who can't see that it belongs to it. */
export const FieldLabel = createContext<string | undefined>(undefined);

export const useFieldLabel = () => useContext(FieldLabel);
