import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

const stub = (name: string) => fileURLToPath(new URL(`./tests/stubs/${name}.ts`, import.meta.url));

export default defineConfig({
  resolve: {
    alias: [
      { find: /^#\//, replacement: fileURLToPath(new URL('./src/', import.meta.url)) },
      { find: /^react-native$/, replacement: stub('react-native') },
      { find: 'expo-application', replacement: stub('expo-application') },
      { find: 'react-native-safe-area-context', replacement: stub('safe-area-context') },
      { find: '@react-native-async-storage/async-storage', replacement: stub('async-storage') },
    ],
  },
  test: {
    include: ['{src,preview,tests/phone}/**/*.test.ts'],
    environment: 'node',
    pool: 'threads',
    testTimeout: 30_000, // a slow, busy machine shouldn't fail a test
  },
});
