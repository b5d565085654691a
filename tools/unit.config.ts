import { defineConfig } from 'vitest/config';

/** Unit tests; the app's console lines are shown only for those that fail. */
export default defineConfig({ test: { silent: 'passed-only' } });
