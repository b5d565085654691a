import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    isolate: true, // the singletons of one test file are no business of the next
    testTimeout: 30_000, // the first page that a test opens takes long on a busy machine
    silent: 'passed-only', // the app's console lines are shown only for tests that fail
  },
});
