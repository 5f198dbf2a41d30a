import { jepitSatu } from '../../../runtime/kanvas/easing';
import { hafalkan, ingat } from '../../../runtime/kanvas/hafalan';
import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import { DAFTAR_SISI, type PerSisi, type Sisi } from '../../../shared/tangga/sisi';
import { PALET } from '../../gaya';
import { ruangAtas } from '../../kamera/layar';
import { konteksTangga, keadaanTangga as S } from '../../keadaan';
import { angkaHias, type RupaAngka } from '../../seni/angka';
import { gambarDiTengah } from '../../seni/cap';
import type { Ctx } from '../../seni/kanvas';
import { type OpsiTeksHias, teksHias, ukurTeksTangga } from '../../seni/teks';
import { CHIP_MAKS, LEBAR_CHIP, TINGGI, TINGGI_CHIP, Y_CHIP } from '../../tetapan';
import type { SlotFoto } from '../../tipe-visual';
import { BAYANGAN, GRADASI_SISI, gambarKilap, gambarPelat, gradienTegak, masukKe, PELAT_PEKAT } from '../pelat';
import { dibatasi, PUTIH, potongNama, rataSisi, TEKS_MAKS, teksLaju } from '../teks';
import { type KelompokArus, kelompokArus } from './kelompok';
import { gambarLencanaGift } from './lencana';

/** A push that an earlier round left is drawn fainter. */
const ALFA_LALU = 0.8;
const JARAK_CHIP = TINGGI_CHIP + 6;
const LEBAR_ISI = 96;
const Y_BILAH = TINGGI_CHIP - 10;
export const [LEBAR_PIL, TINGGI_PIL] = [48, 40];
/** The resolution of what is painted once, and the room around it. */
const [RAPAT, TEPI] = [2, 5];
const [D_LENCANA, D_FOTO] = [46, 44];

const sisiChip = (sisi: Sisi) => ({
  /** Refilled in every frame. */
  pusat: Array.from({ length: CHIP_MAKS }, () => ({ x: 0, y: 0 })),
  foto: Array.from({ length: CHIP_MAKS }, (): SlotFoto => ({ x: 0, y: 0, d: D_FOTO, url: '', a: 1, sisi })),
});

/** `xLencana` and `xIsi` count from the chip's left edge. */
// biome-ignore format: a table
const KOLOM = {
  naik: { x: 10, xLencana: 26, xIsi: 54, bilah: PALET.emas, terang: '#A8ECFF', ...sisiChip('naik') },
  turun: { x: 474, xLencana: LEBAR_CHIP - 26, xIsi: 10, bilah: '#FFE0DC', terang: '#FFC2BC', ...sisiChip('turun') },
};

const NAMA: OpsiTeksHias = { align: 'left', tebal: 5, maksW: LEBAR_ISI };
const JUMLAH: OpsiTeksHias = { align: 'left' };
const ANTRE: OpsiTeksHias = { maksW: LEBAR_PIL - 8 };
const LAGI = rataSisi({ maksW: 98 });
const LAJU: OpsiTeksHias = { align: 'left' };

const barisNama = hafalkan((nama: string, n: number, dkk: boolean, lalu: boolean) => {
  const kali = n > 1 ? ` ×${n}` : '';
  return `${lalu ? '↺' : ''}${potongNama(nama, n > 1 ? 7 : 9)}${dkk ? ' dkk' : kali}`;
}, TEKS_MAKS);

const namaChip = ({ nama, n, dkk, like, lalu }: KelompokArus): string => barisNama(nama, n, dkk && !like, lalu);

const RUPA_SISA: PerSisi<RupaAngka> = {
  naik: { awalan: '+', akhiran: '', px: 26, warna: PALET.emasTerang },
  turun: { awalan: '−', akhiran: '', px: 26, warna: PUTIH },
};
const teksAntre = ingat((n: number) => `×${n > 999 ? '999+' : n}`);
const teksLagi = ingat((n: number) => `+${n} arus lagi`);

/** A surface for a box of that size with its outline and shadow; the origin is the box's top left corner. */
function permukaanKotak(lebar: number, tinggi: number): Ctx {
  const ctx = buatPermukaan(RAPAT * (lebar + 2 * TEPI), RAPAT * (tinggi + 2 * TEPI));
  ctx.scale(RAPAT, RAPAT);
  ctx.translate(TEPI, TEPI);
  return ctx;
}

/** What all chips of a side have alike. */
const dasarChip = hafalkan((sisi: Sisi) => {
  const ctx = permukaanKotak(LEBAR_CHIP, TINGGI_CHIP);
  gambarPelat(ctx, 0, 4, LEBAR_CHIP, TINGGI_CHIP, 15, BAYANGAN);
  gambarPelat(ctx, 0, 0, LEBAR_CHIP, TINGGI_CHIP, 15, gradienTegak(GRADASI_SISI[sisi], 0, TINGGI_CHIP), 4);
  gambarKilap(ctx, 7, 4, LEBAR_CHIP - 14, 14);
  gambarPelat(ctx, KOLOM[sisi].xIsi, Y_BILAH, LEBAR_ISI, 6, 3, 'rgba(26,14,10,.5)');
  return ctx.canvas;
});

const dasarPil = hafalkan((sisi: Sisi) => {
  const ctx = permukaanKotak(LEBAR_PIL, TINGGI_PIL);
  gambarPelat(ctx, 0, 0, LEBAR_PIL, TINGGI_PIL, 11, PELAT_PEKAT, 2.5, KOLOM[sisi].terang);
  return ctx.canvas;
});

/** On two lines: on one, the pills of both columns would reach over the host who stands between them. */
function gambarPilAntre(ctx: Ctx, sisi: Sisi, antre: number) {
  const x = sisi === 'naik' ? LEBAR_CHIP + 5 + LEBAR_PIL / 2 : -5 - LEBAR_PIL / 2;
  gambarDiTengah(ctx, dasarPil(sisi), x, TINGGI_CHIP / 2, 1 / RAPAT);
  teksHias(ctx, 'antre', x, TINGGI_CHIP / 2 - 9, 15, KOLOM[sisi].terang);
  teksHias(ctx, teksAntre(Math.min(antre, 1000)), x, TINGGI_CHIP / 2 + 7, 18, PUTIH, ANTRE);
}

function gambarBilahSisa(ctx: Ctx, sisi: Sisi, porsi: number) {
  const { xIsi, bilah } = KOLOM[sisi];
  const isi = Math.max(6, LEBAR_ISI * jepitSatu(porsi));
  gambarPelat(ctx, sisi === 'naik' ? xIsi : xIsi + LEBAR_ISI - isi, Y_BILAH, isi, 6, 3, bilah);
}

/** The steps to come and their rate. A long number leaves the rate room for its smallest size. */
function gambarJumlah(ctx: Ctx, sisi: Sisi, { sisa, laju, lalu }: KelompokArus) {
  const { xIsi } = KOLOM[sisi];
  const jumlah = Math.max(0, Math.ceil(sisa - 1e-6));
  const ekor = lalu ? 'ronde lalu' : teksLaju(Math.round(laju));
  const ruang = Math.min(70, LEBAR_ISI - ukurTeksTangga(ekor, 11));
  const lebar = angkaHias(ctx, jumlah, xIsi, 35, RUPA_SISA[sisi], dibatasi(JUMLAH, ruang));
  teksHias(ctx, ekor, xIsi + lebar + 5, 37, lalu ? 14 : 17, PUTIH, dibatasi(LAJU, LEBAR_ISI - lebar));
}

/** About the chip's top left corner. */
function gambarChip(ctx: Ctx, sisi: Sisi, kelompok: KelompokArus) {
  const { xLencana, xIsi } = KOLOM[sisi];
  const { akey, sisa, delta, antre } = kelompok;
  gambarDiTengah(ctx, dasarChip(sisi), LEBAR_CHIP / 2, TINGGI_CHIP / 2, 1 / RAPAT);
  gambarBilahSisa(ctx, sisi, sisa / delta);
  gambarLencanaGift(ctx, akey, xLencana, TINGGI_CHIP / 2, D_LENCANA);
  teksHias(ctx, namaChip(kelompok), xIsi, 15, 21, PUTIH, NAMA);
  gambarJumlah(ctx, sisi, kelompok);
  if (antre > 0) gambarPilAntre(ctx, sisi, antre);
}

/** Tells the splash plates and the photos where a chip is. */
function umumkanChip(sisi: Sisi, nomor: number, kelompok: KelompokArus, atas: number, alfa: number) {
  const { x, xLencana, pusat, foto } = KOLOM[sisi];
  pusat[nomor].x = x + LEBAR_CHIP / 2;
  pusat[nomor].y = atas + TINGGI_CHIP / 2;
  S.chipPos[sisi][kelompok.kunci] = pusat[nomor];
  const url = kelompok.like ? undefined : S.fotoNama.get(kelompok.nama);
  if (!url) return;
  const slot = foto[nomor];
  slot.x = x + xLencana;
  slot.y = pusat[nomor].y;
  slot.url = url;
  slot.a = alfa;
  S.fotoChip.push(slot);
}

/** What the chips and their pills leave free between the two columns. */
export const CELAH_CHIP = {
  kiri: KOLOM.naik.x + LEBAR_CHIP + 5 + LEBAR_PIL,
  kanan: KOLOM.turun.x - 5 - LEBAR_PIL,
} as const;

/** The best senders' list keeps the whole margin of the top, the chips half of it: they give way to its third name. */
const ruangDaftar = () => (konteksTangga.ov.meter ? Math.min(29, ruangAtas() / 2) : 0);

/** The middle of a side's column of chips, and the top of one of its rows. */
export const xKolomChip = (sisi: Sisi): number => KOLOM[sisi].x + LEBAR_CHIP / 2;
export const yBarisChip = (baris: number): number =>
  Y_CHIP * TINGGI + ruangAtas() / 2 + ruangDaftar() + baris * JARAK_CHIP;

/** The chips of a side in the last frame. From two on they reach down to where its numbers are. */
export function jumlahChip(sisi: Sisi): number {
  let jumlah = 0;
  for (const _ in S.chipPos[sisi]) jumlah++;
  return jumlah;
}

function gambarKolom(ctx: Ctx, sisi: Sisi) {
  const semua = kelompokArus(sisi);
  const { x, terang } = KOLOM[sisi];
  for (let i = 0; i < Math.min(CHIP_MAKS, semua.length); i++) {
    const atas = yBarisChip(i);
    const alfa = semua[i].lalu ? ALFA_LALU : 1;
    umumkanChip(sisi, i, semua[i], atas, alfa);
    masukKe(ctx, x, atas, 1, alfa);
    gambarChip(ctx, sisi, semua[i]);
    ctx.restore();
  }
  if (semua.length <= CHIP_MAKS) return;
  // At the column's outer edge, where the duel's plate does not reach.
  const tepi = sisi === 'naik' ? x : x + LEBAR_CHIP;
  teksHias(ctx, teksLagi(semua.length - CHIP_MAKS), tepi, yBarisChip(CHIP_MAKS) + 13, 19, terang, LAGI[sisi]);
}

/** A chip for each side's largest groups of running flows. It rebuilds `chipPos` and `fotoChip`. */
export function gambarPitaArus(ctx: Ctx) {
  S.fotoChip.length = 0;
  for (const sisi of DAFTAR_SISI) {
    for (const kunci in S.chipPos[sisi]) delete S.chipPos[sisi][kunci];
    if (konteksTangga.ov.pita) gambarKolom(ctx, sisi);
  }
}
