/*
 * Measures what the dam game's page costs at 30 frames a second: at rest, under every kind of
 * effect and at the breach. Each scene first starts a new round inside the page, through `SV`.
 */
import { EFEK_BENDUNGAN } from '../../sv-game/shared/bendungan';
import type { PeganganBendungan } from '../../sv-game/sungai/bendungan/mulai';
import type { BarisBench } from '../bantu/baris-game';

const SEMUA = Object.keys(EFEK_BENDUNGAN).map((kind) => [kind] as const);

/** A round past its intro, whose wall outlasts the gifts. */
function mulaiRonde() {
  const { game, loop } = SV as PeganganBendungan;
  game.atur({ aturan: { luapRusak: 0, bocorRusak: 0, bocorLebih: 0, jedaHasil: 60 } });
  game.rondeBaru();
  for (let i = 0; i < 2; i++) loop.maju(1);
}

function jebol() {
  const { game, loop } = SV as PeganganBendungan;
  game.rondeBaru();
  // Set after `rondeBaru`, so that the one-second step below begins with no hp left.
  Object.assign(game.S, { ayo: 0, hp: 0 });
  loop.maju(1);
}

export const BARIS: BarisBench = {
  judul: 'Waduk Bocor',
  query: 'game=bendungan&kualitas=rendah',
  fps: 30,
  // `void` drops the value of `siap`, which the page would otherwise have to send back to the
  // bench.
  siapkan: async () => void (await (SV as PeganganBendungan).game.siap),
  adegan: [
    { nama: 'at rest', mulai: mulaiRonde, batas: { skrip: 4, panggilan: 200, segitiga: 400_000 } },
    {
      nama: 'every actor',
      mulai: mulaiRonde,
      gift: { perDetik: SEMUA.length, aksi: SEMUA },
      batas: { skrip: 4, panggilan: 300, program: 0 },
    },
    { nama: 'the breach', mulai: jebol, batas: { skrip: 4, panggilan: 300, program: 0 } },
  ],
  ronde: { aksi: SEMUA, mulai: mulaiRonde },
  unduhan: { skrip: 350, gambar: 1000, berkas: 6000 },
};
