import { join } from 'node:path';
import { isDeepStrictEqual } from 'node:util';
import { type Plugin, runnerImport } from 'vite';
import { bukaBerkas, bukaBingkai, padatkanBerkas, padatkanBingkai } from '../sv-game/runtime/kanvas/sprite/padat';
import { ambilMilik } from '../sv-game/shared/bersih/saring';

const PEMBUKA = join(import.meta.dirname, '../sv-game/runtime/kanvas/sprite/padat.ts');

interface Pemadat {
  padatkan(nilai: unknown): unknown;
  buka(isi: unknown): unknown;
  /** The name of `buka`. */
  pembuka: string;
}

/** The tables of the generated modules. */
const PEMADAT = {
  BINGKAI: { padatkan: padatkanBingkai, buka: bukaBingkai, pembuka: 'bukaBingkai' },
  BERKAS: { padatkan: padatkanBerkas, buka: bukaBerkas, pembuka: 'bukaBerkas' },
} as Readonly<Record<string, Pemadat>>;

/** The value as the page's script has it; frame and file tables are packed, and opened again when the page starts. */
function tulisNilai(nama: string, nilai: unknown): string {
  const pemadat = ambilMilik(PEMADAT, nama);
  const isi = JSON.stringify(pemadat ? pemadat.padatkan(nilai) : nilai);
  const kembali = JSON.parse(isi);
  if (!isDeepStrictEqual(pemadat ? pemadat.buka(kembali) : kembali, nilai))
    throw new Error(`${nama} is more than data`);
  return `export const ${nama} = ${pemadat ? `/* @__PURE__ */ ${pemadat.pembuka}(${isi})` : isi};`;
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
    return [`import { bukaBerkas, bukaBingkai } from ${JSON.stringify(PEMBUKA)};`, ...baris].join('\n');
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
