import { jepitSatu } from '../../../runtime/kanvas/easing';
import { hafalkan, ingat } from '../../../runtime/kanvas/hafalan';
import { DAFTAR_SISI, type PerSisi, type Sisi } from '../../../shared/tangga/sisi';
import { PALET } from '../../gaya';
import { ruangAtas } from '../../kamera/layar';
import { konteksTangga, keadaanTangga as S } from '../../keadaan';
import type { Ctx } from '../../seni/kanvas';
import { type OpsiTeksHias, teksHias, ukurTeksTangga } from '../../seni/teks';
import { CHIP_MAKS, LEBAR_CHIP, TINGGI, TINGGI_CHIP, Y_CHIP } from '../../tetapan';
import type { SlotFoto } from '../../tipe-visual';
import { BAYANGAN, GRADASI_SISI, gambarKilap, gambarPelat, gradienTegak, masukKe, PELAT_PEKAT } from '../pelat';
import { dibatasi, PUTIH, potongNama, TEKS_MAKS, teksLaju } from '../teks';
import { type KelompokArus, kelompokArus } from './kelompok';
import { gambarLencanaGift } from './lencana';

const JARAK_CHIP = TINGGI_CHIP + 6;
const LEBAR_ISI = 96;
const [D_LENCANA, D_FOTO] = [46, 44];

const sisiChip = (sisi: Sisi) => ({
  /** Refilled in every frame. */
  pusat: Array.from({ length: CHIP_MAKS }, () => ({ x: 0, y: 0 })),
  foto: Array.from({ length: CHIP_MAKS }, (): SlotFoto => ({ x: 0, y: 0, d: D_FOTO, url: '', a: 1, sisi })),
});

/** `xLencana` and `xIsi` count from the chip's left edge. */
// biome-ignore format: a table
const KOLOM = {
  naik: { x: 10, xLencana: 26, xIsi: 54, bilah: PALET.emas, jumlah: PALET.emasTerang, terang: '#A8ECFF', ...sisiChip('naik') },
  turun: { x: 474, xLencana: LEBAR_CHIP - 26, xIsi: 10, bilah: '#FFE0DC', jumlah: PUTIH, terang: '#FFC2BC', ...sisiChip('turun') },
};

const NAMA: OpsiTeksHias = { align: 'left', tebal: 5, maksW: LEBAR_ISI };
const JUMLAH: OpsiTeksHias = { align: 'left' };
const LAJU: OpsiTeksHias = { align: 'left' };

const barisNama = hafalkan((nama: string, n: number, dkk: boolean, lalu: boolean) => {
  const kali = n > 1 ? ` ×${n}` : '';
  return `${lalu ? '↺' : ''}${potongNama(nama, n > 1 ? 7 : 9)}${dkk ? ' dkk' : kali}`;
}, TEKS_MAKS);

const namaChip = ({ nama, n, dkk, like, lalu }: KelompokArus): string => barisNama(nama, n, dkk && !like, lalu);

const teksSisa: PerSisi<(sisa: number) => string> = {
  naik: ingat((sisa) => `+${sisa}`),
  turun: ingat((sisa) => `−${sisa}`),
};
const teksAntre = ingat((n: number) => `antre ×${n > 999 ? '999+' : n}`);
const teksLagi = ingat((n: number) => `+${n} arus lagi`);

function gambarPilAntre(ctx: Ctx, sisi: Sisi, antre: number) {
  const teks = teksAntre(Math.min(antre, 1000));
  const lebar = ukurTeksTangga(teks, 17) + 16;
  const kiri = sisi === 'naik' ? LEBAR_CHIP + 5 : -5 - lebar;
  gambarPelat(ctx, kiri, (TINGGI_CHIP - 25) / 2, lebar, 25, 12.5, PELAT_PEKAT, 2.5, KOLOM[sisi].terang);
  teksHias(ctx, teks, kiri + lebar / 2, TINGGI_CHIP / 2, 17, PUTIH);
}

function gambarBilahSisa(ctx: Ctx, sisi: Sisi, porsi: number) {
  const { xIsi, bilah } = KOLOM[sisi];
  const y = TINGGI_CHIP - 10;
  const isi = Math.max(6, LEBAR_ISI * jepitSatu(porsi));
  gambarPelat(ctx, xIsi, y, LEBAR_ISI, 6, 3, 'rgba(26,14,10,.5)');
  gambarPelat(ctx, sisi === 'naik' ? xIsi : xIsi + LEBAR_ISI - isi, y, isi, 6, 3, bilah);
}

/** The steps to come and their rate. A long number leaves the rate room for its smallest size. */
function gambarJumlah(ctx: Ctx, sisi: Sisi, { sisa, laju, lalu }: KelompokArus) {
  const { xIsi, jumlah } = KOLOM[sisi];
  const teks = teksSisa[sisi](Math.max(0, Math.ceil(sisa - 1e-6)));
  const ekor = lalu ? 'ronde lalu' : teksLaju(Math.round(laju));
  const ruang = Math.min(70, LEBAR_ISI - ukurTeksTangga(ekor, 11));
  const lebar = teksHias(ctx, teks, xIsi, 35, 26, jumlah, dibatasi(JUMLAH, ruang));
  teksHias(ctx, ekor, xIsi + lebar + 5, 37, lalu ? 14 : 17, PUTIH, dibatasi(LAJU, LEBAR_ISI - lebar));
}

/** About the chip's top left corner. */
function gambarChip(ctx: Ctx, sisi: Sisi, kelompok: KelompokArus) {
  const { xLencana, xIsi } = KOLOM[sisi];
  const { akey, sisa, delta, antre } = kelompok;
  gambarPelat(ctx, 0, 4, LEBAR_CHIP, TINGGI_CHIP, 15, BAYANGAN);
  gambarPelat(ctx, 0, 0, LEBAR_CHIP, TINGGI_CHIP, 15, gradienTegak(GRADASI_SISI[sisi], 0, TINGGI_CHIP), 4);
  gambarKilap(ctx, 7, 4, LEBAR_CHIP - 14, 14);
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

/** The middle of a side's column of chips, and the top of one of its rows. */
export const xKolomChip = (sisi: Sisi): number => KOLOM[sisi].x + LEBAR_CHIP / 2;
export const yBarisChip = (baris: number): number => Y_CHIP * TINGGI + ruangAtas() / 2 + baris * JARAK_CHIP;

function gambarKolom(ctx: Ctx, sisi: Sisi) {
  const semua = kelompokArus(sisi);
  const { x, terang } = KOLOM[sisi];
  for (let i = 0; i < Math.min(CHIP_MAKS, semua.length); i++) {
    const atas = yBarisChip(i);
    const alfa = semua[i].lalu ? 0.8 : 1;
    umumkanChip(sisi, i, semua[i], atas, alfa);
    masukKe(ctx, x, atas, 1, alfa);
    gambarChip(ctx, sisi, semua[i]);
    ctx.restore();
  }
  if (semua.length <= CHIP_MAKS) return;
  teksHias(ctx, teksLagi(semua.length - CHIP_MAKS), xKolomChip(sisi), yBarisChip(CHIP_MAKS) + 13, 19, terang);
}

/** A chip for each side's largest groups of running flows. It rebuilds `chipPos` and `fotoChip`. */
export function gambarPitaArus(ctx: Ctx) {
  S.fotoChip.length = 0;
  for (const sisi of DAFTAR_SISI) {
    for (const kunci in S.chipPos[sisi]) delete S.chipPos[sisi][kunci];
    if (konteksTangga.ov.pita) gambarKolom(ctx, sisi);
  }
}
