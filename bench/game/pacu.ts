import { KIND_TINGKAT_PACU, LIKE_PACU } from '../../sv-game/shared/pacu';
import type { PeganganPacu } from '../../sv-game/sungai/pacu/mulai';
import type { BarisBench } from '../bantu/baris-game';

const SEMUA = [...KIND_TINGKAT_PACU.maju, ...KIND_TINGKAT_PACU.mundur, ...Object.values(LIKE_PACU)];
const gift = (kinds: readonly string[]) => kinds.map((kind) => [kind] as const);

/** A race that no peak pauses, past its countdown. A team's call would bring a bono into every scene. */
function mulaiLomba() {
  const { game, loop } = SV as PeganganPacu;
  game.atur({ aturan: { sinematik: 'singkat', hitungMulai: 1, panggil: false } });
  game.rondeBaru();
  for (let i = 0; i < 2; i++) loop.maju(1);
}

/** The longest course, with a supporter of some level in every seat. */
function perahuPenuh() {
  const { game, loop } = SV as PeganganPacu;
  game.atur({ aturan: { panjang: 5000 } });
  // The race that runs keeps its length.
  game.rondeBaru();
  for (const tim of ['kawan', 'lawan'] as const) {
    for (let i = 0; i < 18; i++) game.regu.tambah(tim, `Pendukung ${i}`, Math.floor(3000 / 1.7 ** i));
  }
  loop.maju(1);
}

export const BARIS: BarisBench = {
  judul: 'Lomba Perahu 3D',
  query: 'game=pacu&kualitas=rendah',
  fps: 30,
  siapkan: async () => void (await (SV as PeganganPacu).game.siap),
  adegan: [
    { nama: 'at rest', mulai: mulaiLomba, batas: { skrip: 4, panggilan: 200, segitiga: 400_000 } },
    {
      nama: 'at rest, full boats, 5,000 m',
      mulai: perahuPenuh,
      batas: { skrip: 4, panggilan: 200, segitiga: 400_000 },
    },
    {
      nama: 'every scene but the bono',
      mulai: mulaiLomba,
      gift: { perDetik: SEMUA.length, aksi: gift(SEMUA.filter((kind) => kind !== 'bono')) },
      batas: { skrip: 4, panggilan: 300, program: 0 },
    },
    {
      nama: 'every scene, under a bono',
      mulai: mulaiLomba,
      gift: { perDetik: SEMUA.length, aksi: gift(SEMUA) },
      batas: { skrip: 6, panggilan: 300, program: 0 },
    },
  ],
  ronde: { aksi: gift(SEMUA), mulai: mulaiLomba },
  unduhan: { skrip: 350, gambar: 1000, berkas: 6000 },
};
