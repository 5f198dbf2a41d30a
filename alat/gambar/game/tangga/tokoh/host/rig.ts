// Si Kuali's parts as the game's rig takes them: the body's radius is 60 pixels, shown at half size.
import { bingkai } from '../../../../atlas/bingkai';
import type { Bingkai } from '../../../../atlas/tipe';
import {
  type BagianRig,
  badanRig,
  dekalRig,
  JARI_RIG,
  kakiRig,
  lenganRig,
  type TelapakRig,
  tutupRig,
} from '../../../../bentuk/rig-kuali';
import { EKSPRESI_RIG, wajahRig } from '../../../../bentuk/wajah-kuali';
import { BAHAN, batang, bidang, bulat, GARIS, gores, persegi, pulas } from '../../gaya';
import type { Titik } from '../bentuk';

export const GARIS_KUALI = { warna: GARIS, tebal: 7 };
const SKALA = 60 / JARI_RIG;
/** Rig units in one canvas unit. */
export const SATUAN_KANVAS = JARI_RIG / 30;

function bagian(kunci: string, { kotak: [kiri, atas, kanan, bawah], ...sisa }: BagianRig, pivot?: Titik): Bingkai {
  return bingkai({ kunci, skala: SKALA, kotak: [kiri - 2, atas - 2, kanan + 2, bawah + 2], pivot, ...sisa });
}

/** The pivot is set so that the knob lies 0.85 canvas units to its right and 20.1 above it. */
function tutup(): Bingkai {
  const rupa = tutupRig(GARIS_KUALI);
  const [x, y] = rupa.titik!.kenop as Titik;
  return bagian('tutup', rupa, [x - 0.85 * SATUAN_KANVAS, y + 20.1 * SATUAN_KANVAS]);
}

function lengan(telapak: TelapakRig): Bingkai {
  const ujung: Titik = [0, -58];
  const gambar = lenganRig({ siku: [-9, -26], tangan: ujung, telapak, putar: 4 }, GARIS_KUALI);
  return bagian(`tangan-${telapak}`, { kotak: [-33, -101, 33, 16], titik: { ujung }, gambar });
}

/** The game takes a leg's length from its frame: the sole lies 1.5 pixels above the lower edge. */
function kaki(kunci: string, lutut: Titik, panjang: number): Bingkai {
  const telapak: Titik = [4, panjang * SATUAN_KANVAS];
  const bawah = telapak[1] + 1.5 / SKALA;
  const gambar = kakiRig(lutut, telapak, GARIS_KUALI);
  return bingkai({ kunci, skala: SKALA, kotak: [-26, bawah - 55 / SKALA, 46, bawah], gambar });
}

export const PANJANG_TABUH = 108;

/** The gong's mallet: its grip is the origin, and the middle of its head lies `PANJANG_TABUH` above. */
export function tabuh(): string {
  const [garis, y] = [GARIS_KUALI.tebal, -PANJANG_TABUH];
  const lilitan = gores(`M-30 ${y - 12}q30 14 60 0M-30 ${y + 8}q30 14 60 0`, BAHAN.emas[1], 6);
  return (
    batang(`M0 30V${y}`, BAHAN.kayu, 15, garis) +
    bidang(persegi(-15, y + 24, 30, 16, 6), BAHAN.emas, { garis, bayang: 4 }) +
    bidang(bulat(0, y, 31, 29), BAHAN.turun, { garis, bayang: 8, corak: lilitan }) +
    pulas(bulat(-11, y - 17, 8, 4), '#FFFFFF', 0.8)
  );
}

export const RIG: readonly Bingkai[] = [
  { ...bagian('badan', badanRig(GARIS_KUALI)), ciri: { rBadan: 60 } },
  bagian('dekal-perut', dekalRig(GARIS_KUALI)),
  tutup(),
  kaki('kaki-lurus', [2, 35], 21.45),
  kaki('kaki-tekuk', [44, 20], 18.5),
  bagian('tabuh', { kotak: [-39, -145, 39, 45], gambar: tabuh() }),
  ...(['buka', 'genggam', 'jempol', 'kepal'] as const).map(lengan),
  ...EKSPRESI_RIG.map((ekspresi) => bagian(`wajah-${ekspresi}`, wajahRig(ekspresi, GARIS_KUALI))),
];
