import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    // The singletons of one test file are no business of the next: each has a window and modules of its own. A new
    // process for each would take three times as long.
    pool: 'vmThreads',
    vmMemoryLimit: '1GB', // a worker that holds more, left over by earlier files, makes way for a new one
    testTimeout: 30_000, // the first page that a test opens takes long on a busy machine
    silent: 'passed-only', // the app's console lines are shown only for tests that fail
  },
});
