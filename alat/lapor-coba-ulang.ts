import type { Reporter, TestModule } from 'vitest/node';

function barisCobaUlang(modul: TestModule): string[] {
  return [...modul.children.allTests('passed')].flatMap((uji) => {
    const gagal = uji.diagnostic()?.retryCount ?? 0;
    if (!gagal) return [];
    const sebab = uji.result().errors?.[0]?.message.split('\n', 1)[0] ?? '';
    return `  ${modul.relativeModuleId} > ${uji.fullName}\n    passed at try ${gagal + 1}; the first failed with: ${sebab}`;
  });
}

/** Ends a test run with the tests that passed only when they were tried again: the summary counts them as passed. */
export const laporCobaUlang = (): Reporter => ({
  onTestRunEnd(semua) {
    const baris = semua.flatMap(barisCobaUlang);
    if (baris.length) console.log(`Passed only when tried again, and to be mended:\n${baris.join('\n')}\n`);
  },
});
