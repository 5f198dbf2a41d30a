import { join } from 'node:path';
import { isDeepStrictEqual } from 'node:util';
import { type Plugin, runnerImport } from 'vite';
import { bukaBingkai, padatkanBingkai } from '../sv-game/runtime/kanvas/sprite/padat';

const PEMBUKA = join(import.meta.dirname, '../sv-game/runtime/kanvas/sprite/padat.ts');

/** The value as the page's script has it; frame tables are packed, and opened again when the page starts. */
function tulisNilai(nama: string, nilai: unknown): string {
  const bingkai = nama === 'BINGKAI';
  const isi = JSON.stringify(bingkai ? padatkanBingkai(nilai as Parameters<typeof padatkanBingkai>[0]) : nilai);
  const kembali = JSON.parse(isi);
  if (!isDeepStrictEqual(bingkai ? bukaBingkai(kembali) : kembali, nilai)) throw new Error(`${nama} is more than data`);
  return `export const ${nama} = ${bingkai ? `/* @__PURE__ */ bukaBingkai(${isi})` : isi};`;
}

/**
 * Modules that export data only, `*.tetap.ts` and the generated `*.buatan.ts`, are worked out by the build: a page gets
 * the values, not the code behind them.
 */
export function hitungData(envPrefix: string[]): Plugin {
  const hasil = new Map<string, Promise<string>>();

  async function hitung(berkas: string) {
    const { module } = await runnerImport<Record<string, unknown>>(berkas, { configFile: false, envPrefix });
    const baris = Object.entries(module).map(([nama, nilai]) => tulisNilai(nama, nilai));
    return [`import { bukaBingkai } from ${JSON.stringify(PEMBUKA)};`, ...baris].join('\n');
  }

  return {
    name: 'hitung-data',
    apply: 'build',
    load(id) {
      const [berkas] = id.split('?');
      if (!/\.(tetap|buatan)\.ts$/.test(berkas)) return null;
      if (!hasil.has(berkas)) hasil.set(berkas, hitung(berkas));
      return hasil.get(berkas);
    },
  };
}
