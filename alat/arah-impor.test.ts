import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, sep } from 'node:path';
import { expect, it } from 'vitest';
import { AKAR } from './vite';

const SHARED = 'sv-game/shared';
const RUNTIME = 'sv-game/runtime';
/** What each part of the system knows beside itself. Every other folder of sv-game is a game. */
const KENAL: Record<string, readonly string[]> = {
  [SHARED]: [],
  [RUNTIME]: [SHARED],
  'sv-ui': [SHARED],
  layanan: [SHARED],
};
const GAME = [SHARED, RUNTIME];
const IMPOR = /\b(?:from|import)\s*\(?\s*'([^']+)'/g;

/** "sv-game/tanjakan/hud/adu.ts" belongs to "sv-game/tanjakan"; the entry of the game page knows them all. */
function bagian(berkas: string) {
  const [atas, folder] = berkas.split(sep);
  const diFolder = folder && !folder.includes('.') && existsSync(join(AKAR, atas, folder));
  return atas === 'sv-game' && diFolder ? `${atas}/${folder}` : atas;
}

it('lets no part of the system use one that it must not know', () => {
  const salah: string[] = [];
  for (const atas of ['sv-game', 'sv-ui', 'layanan']) {
    for (const nama of readdirSync(join(AKAR, atas), { recursive: true, encoding: 'utf8' })) {
      if (!/\.tsx?$/.test(nama) || nama.includes('.test.')) continue;
      const berkas = join(atas, nama);
      const milik = bagian(berkas);
      const kenal = milik === 'sv-game' ? undefined : (KENAL[milik] ?? GAME);
      for (const [, dari] of readFileSync(join(AKAR, berkas), 'utf8').matchAll(IMPOR)) {
        const tujuan = dari.startsWith('.') ? bagian(relative(AKAR, join(AKAR, dirname(berkas), dari))) : dari;
        const boleh = dari.startsWith('.') ? tujuan === milik || kenal?.includes(tujuan) : milik !== SHARED;
        if (kenal && !boleh) salah.push(`${berkas} uses ${tujuan}`);
      }
    }
  }
  expect(salah).toEqual([]);
});
