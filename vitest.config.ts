import { defineConfig } from 'vitest/config';
import { laporCobaUlang } from './alat/lapor-coba-ulang.ts';

// Files named *.peramban.test.ts drive a real browser; they share one Chromium and one server (uji/peramban-global.ts).
const PERAMBAN = '**/*.peramban.test.{ts,tsx}';

// Times are for a machine that is ten times slower than usual: a sound test never needs them, and a broken one may wait.
export default defineConfig({
  test: {
    exclude: ['node_modules', 'dist'],
    reporters: ['default', laporCobaUlang()],
    hookTimeout: 120_000,
    projects: [
      {
        extends: true,
        test: {
          name: 'node',
          include: ['**/*.test.{ts,tsx}'],
          exclude: ['node_modules', 'dist', PERAMBAN],
          testTimeout: 60_000,
          expect: { poll: { timeout: 15_000 } },
        },
      },
      {
        extends: true,
        test: {
          name: 'peramban',
          include: [PERAMBAN],
          globalSetup: ['uji/peramban-global.ts'],
          testTimeout: 180_000,
          expect: { poll: { timeout: 30_000 } },
          // Pages draw 3D in software here: a crowded machine may make one miss its moment.
          retry: 2,
          maxWorkers: 3,
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
