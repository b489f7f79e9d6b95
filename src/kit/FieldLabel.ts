import { createContext, useContext } from 'react';

/** The text beside a control that names it, for screen readers. */
export const FieldLabel = createContext<string | undefined>(undefined);

export const useFieldLabel = () => useContext(FieldLabel);
