import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['walks/**/*.walk.ts', 'sandbox/**/*.test.ts'],
    testTimeout: 60_000,
    hookTimeout: 60_000,
    maxWorkers: 4, // each has a browser of its own
  },
});
