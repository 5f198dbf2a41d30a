import { salinPeta } from '../../../runtime/keadaan/jepit';
import { bulatkan } from '../../../shared/bersih/saring';
import { DAFTAR_TIM, perTim, type Tim } from '../../../shared/tim';
import { DURASI_PIALA_LOMBA, SERI_BERUNTUN_LOMBA } from '../tetapan';
import { matikanLambat } from './fase';
import { bukuPerTim, nolPerTim } from './keadaan';
import { tuntaskanArusLomba } from './kena';
import { cariMvp, limaPemberi, teratas, tigaTeratas } from './peringkat';
import type { RuangInti } from './ruang';
import type { HasilLomba, KeadaanInti, NamaMeter } from './tipe';

/** Every so many races of a session bring the night's best givers. */
const MALAM_TIAP = 5;
/** The givers of a side who stay in a book from race to race. */
const BUKU_MAKS = 500;
const HASIL_PEMENANG = { maju: 'menang', mundur: 'kalah' } as const;

/** To a tenth, halves upward, and never minus zero. */
export const sepersepuluh = (nilai: number): number => bulatkan(nilai, 1) || 0;

function pemenangDariGap(gap: number): Tim | null {
  const akhir = sepersepuluh(gap);
  if (akhir === 0) return null;
  return akhir > 0 ? 'maju' : 'mundur';
}

export function hentikanLomba(R: RuangInti) {
  const { S } = R;
  matikanLambat(R);
  S.adu.calon = 0;
  if (S.adu.on) {
    S.adu.on = false;
    R.pancar({ e: 'aduPadam' });
  }
  S.lajuNom = nolPerTim();
  S.lajuNow = nolPerTim();
  S.net = 0;
  S.dominan = null;
  R.game.saatFinis();
}

function catatKemenangan(S: KeadaanInti, pemenang: Tim) {
  const arah = pemenang === 'maju' ? 1 : -1;
  S.win += arah;
  S.streak = Math.sign(S.streak) === arah ? S.streak + arah : arah;
  S.mk[HASIL_PEMENANG[pemenang]]++;
}

/** Counts a round win towards a trophy; when that wins it, gives those who earned it. */
function majukanPiala({ A, piala }: KeadaanInti, pemenang: Tim): NamaMeter[] | null {
  if (A.seriPiala <= 0) return null;
  piala.seri[pemenang]++;
  if (piala.seri[pemenang] < A.seriPiala) return null;
  const berjasa = tigaTeratas(piala.top[pemenang]);
  piala[pemenang]++;
  piala.seri = nolPerTim();
  piala.top = bukuPerTim();
  return berjasa;
}

/** A giver of the last seconds comes before a larger one of the whole race. */
const cariPenentu = ({ S, game }: RuangInti, pemenang: Tim): string =>
  teratas(S.akhir10[pemenang], 1).at(0)?.[0] ?? cariMvp(S.top[pemenang])?.nama ?? game.namaBawaan[pemenang];

/** Every snapshot holds the books that outlast a race, and only their best givers are ever shown. */
function ringkasBuku({ malam, piala }: KeadaanInti) {
  for (const buku of [malam, piala.top]) {
    for (const sisi of DAFTAR_TIM) buku[sisi] = salinPeta(Object.fromEntries(teratas(buku[sisi], BUKU_MAKS)));
  }
}

/** Enters the race into the books that outlive it, and tells how it went. */
function putuskanHasil(R: RuangInti, pemenang: Tim | null): HasilLomba {
  const { S } = R;
  if (pemenang) catatKemenangan(S, pemenang);
  const pialaTop = pemenang && majukanPiala(S, pemenang);
  S.lombaN++;
  const juara = pemenang === 'maju' && !S.juaraSudah && S.win >= S.A.targetWin;
  if (juara) S.juaraSudah = true;
  return {
    hasil: pemenang ? HASIL_PEMENANG[pemenang] : 'seri',
    ronde: S.ronde,
    win: S.win,
    streak: S.streak,
    gap: sepersepuluh(S.gap),
    gapPersis: S.gap,
    durasi: S.A.durasi,
    penentu: pemenang && cariPenentu(R, pemenang),
    rantaiMaks: S.host.rantaiMaks,
    salip: S.salipN,
    mvp: perTim((sisi) => cariMvp(S.top[sisi])),
    top: perTim((sisi) => limaPemberi(S.top[sisi])),
    meter: perTim((sisi) => Math.round(S.meter[sisi])),
    piala: perTim((sisi) => S.piala[sisi]),
    seriPiala: { ...S.piala.seri },
    pialaBaru: pialaTop && pemenang,
    pialaTop,
    juara,
    ...S.mk,
    malam: S.lombaN % MALAM_TIAP === 0 ? perTim((sisi) => tigaTeratas(S.malam[sisi])) : null,
    lanjut: S.lanjut,
  };
}

export function selesaikanRondeLomba(R: RuangInti) {
  const { S, pancar } = R;
  tuntaskanArusLomba(R);
  hentikanLomba(R);
  const pemenang = pemenangDariGap(S.gap);
  const putusan = putuskanHasil(R, pemenang);
  const hasil = R.game.lengkapiHasil?.(putusan) ?? putusan;
  ringkasBuku(S);
  S.hasil = hasil;
  S.hasilDur = S.A.jedaHasil + (hasil.pialaBaru ? DURASI_PIALA_LOMBA : 0);
  S.fase = 'finis';
  S.faseT = 0;

  const beruntun = Math.abs(hasil.streak);
  pancar({ e: 'finis', hasil });
  pancar({ e: hasil.hasil, hasil });
  if (pemenang && SERI_BERUNTUN_LOMBA.includes(beruntun)) pancar({ e: 'beruntun', sisi: pemenang, n: beruntun });
  if (hasil.pialaBaru) pancar({ e: 'piala', sisi: hasil.pialaBaru });
  if (hasil.juara) pancar({ e: 'juara', hasil });
}
