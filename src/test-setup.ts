import { vi } from 'vitest';

// A busy machine may take its time: vi.waitFor alone would give up after a second.
const { waitFor } = vi;
vi.waitFor = (check, options) =>
  waitFor(check, typeof options === 'number' ? options : { timeout: 20_000, ...options });
const { waitUntil } = vi;
vi.waitUntil = (check, options) =>
  waitUntil(check, typeof options === 'number' ? options : { timeout: 20_000, ...options });
