import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import type { ReactNode } from 'react';

/** The one cache of the platform's answers, shared by all root views of the process. */
export const queryClient = new QueryClient({
  defaultOptions: {
    // Without `always`, a query that starts offline waits in silence for the network instead of failing.
    queries: { staleTime: 30_000, gcTime: 60_000, retry: 3, networkMode: 'always' },
    mutations: { networkMode: 'always' },
  },
});

export function APIProvider({ children }: { children: ReactNode }) {
  return <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>;
}
