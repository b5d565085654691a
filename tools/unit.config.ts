import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    isolate: true, // the singletons of one test file are no business of the next
    silent: 'passed-only', // the app's console lines are shown only for tests that fail
  },
});
