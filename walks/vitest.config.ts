import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    env: { WORLD_BEGINS: process.env['WORLD_BEGINS'] ?? '2026-03-05T10:10+08:00' },
    include: ['walks/**/*.walk.ts', 'sandbox/**/*.test.ts'],
    testTimeout: 600_000, // a busy machine may take its time; each step of a walk has a limit of its own
    hookTimeout: 60_000,
    expect: { poll: { timeout: 60_000 } },
    isolate: false, // the sandbox's modules serve the next file, too; its worlds are made anew
  },
});
