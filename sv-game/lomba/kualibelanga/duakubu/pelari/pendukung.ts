// The best supporters of a team, in sacks of their own behind their runner.
import type { OpsiKepala } from '../../../../runtime/kanvas/dua-kubu/hud';
import { jepitSatu } from '../../../../runtime/kanvas/easing';
import type { Tim } from '../../../../shared/tim';
import type { BarisPendukung } from '../../../dua-kubu/inti';
import { tulisPasDuaKubu } from '../../../dua-kubu/teks';
import { gambarElipsLomba, taruhLomba, ukurTeksLomba } from '../../../mesin/kanvas';
import { WARNA_TIM_KUALIBELANGA as WARNA } from '../../palet';
import { gambarKarungKualibelanga, type PoseKarung } from '../../tokoh';
import type { KonteksDuaKubuKualibelanga as Konteks } from '../konteks';
import { LAJUR_DUAKUBU_KUALIBELANGA as LAJUR, xDiPanggung } from '../tetapan';
import { LONCAT_SEFASE } from './pose';

const MAKS_TAMPIL = 6;
const JARAK = { pelari: 118, longgar: 74, rapat: 54, nama: 138, kanan: 32 };
/** Room for the count of those who are not shown. */
const LEBAR_SISA = 46;

const tata = { banyak: 0, jarak: 0 };
const karung: PoseKarung = {};
const kepala: OpsiKepala = { nama: '' };

/** How many of `ada` fit into the room, and how far apart. The answer is overwritten by the next call. */
export function tataPendukung(ruang: number, ada: number, total: number, skala: number): Readonly<typeof tata> {
  for (tata.banyak = ada; tata.banyak > 0; tata.banyak--) {
    const bebas = ruang - (total > tata.banyak ? LEBAR_SISA : 0);
    tata.jarak = Math.min(JARAK.longgar * skala, tata.banyak > 1 ? bebas / (tata.banyak - 1) : ruang);
    if (bebas >= 0 && (tata.banyak === 1 || tata.jarak >= JARAK.rapat * skala)) break;
  }
  return tata;
}

function gambarSatu({ ctx, inti, S, A, T, V }: Konteks, tim: Tim, orang: BarisPendukung, i: number, x: number) {
  const { kaki, skala } = LAJUR[tim];
  const pemberi = orang.koin > 0;
  const lari = S.fase === 'lomba' && !inti.ditahan(tim);
  const hop = Math.abs(Math.sin((LONCAT_SEFASE * V.hop[tim] + 0.37 * i) * Math.PI)) * (lari ? 16 : 4);
  const besar = (pemberi ? 0.5 : 0.42) * skala;
  const jari = (pemberi ? 22 : 18) * skala;
  const y = kaki - 4 - hop * skala;
  const dasar = ctx.globalAlpha;
  ctx.globalAlpha = dasar * jepitSatu(A.umur(orang) / 0.4);
  gambarElipsLomba(ctx, x, kaki - 2, 30 * skala, 6 * skala, 'rgba(58,36,16,.28)');
  karung.pita = WARNA[tim].utama;
  karung.keadaan = hop > 8 ? 'regang' : 'tegak';
  taruhLomba(ctx, x, y, besar);
  gambarKarungKualibelanga(ctx, karung);
  ctx.restore();
  kepala.tim = tim;
  kepala.utama = i === 0 && pemberi;
  // Names stand still, in rows, since neighbours stand close. The first has a row of its own and ends before the runner.
  kepala.lebarNama = Math.floor((i === 0 ? JARAK.nama * skala : 2 * tata.jarak) / 4) * 4 - 20;
  kepala.naikNama = (16 - hop) * skala + (i % 2 > 0 ? 0 : 22);
  kepala.kananNama = i === 0 ? JARAK.kanan * skala : undefined;
  kepala.nama = orang.nama;
  kepala.foto = orang.foto;
  T.kepalaPendukung(ctx, x, y - 112 * besar - 0.55 * jari, jari, kepala);
  ctx.globalAlpha = dasar;
  for (const kabar of A.gabung)
    if (kabar.tim === tim && kabar.nama === orang.nama) T.kilau(ctx, x, kaki - 70, A.umur(kabar));
}

export function gambarPendukungDuaKubuKualibelanga(D: Konteks, tim: Tim) {
  const { ctx, inti, S, T, V } = D;
  const { kaki, skala } = LAJUR[tim];
  const daftar = inti.urutPendukung(tim, MAKS_TAMPIL);
  const total = Math.max(daftar.length, S.anggota[tim]);
  const x0 = xDiPanggung(tim, V) - JARAK.pelari * skala;
  const { banyak, jarak } = tataPendukung(x0 - 30, daftar.length, total, skala);
  // From the back, so that the better name lies on top.
  for (let i = banyak - 1; i >= 0; i--) gambarSatu(D, tim, daftar[i], i, x0 - i * jarak);
  if (total <= banyak) return;
  const teks = `+${T.fmt(total - banyak)}`;
  const separuh = ukurTeksLomba(teks, 26) / 2;
  const x = banyak ? Math.max(6 + separuh, x0 - (banyak - 1) * jarak - 30 - separuh) : x0;
  tulisPasDuaKubu(ctx, teks, x, kaki - 40, 26, WARNA[tim].terang);
}
