import { jepitNilai, jepitNilaiBulat, pilihDari, potongTeks } from '../../runtime/keadaan/jepit';
import { adalahRekam, keDaftar, keRekam } from '../../shared/bersih/saring';
import { DAFTAR_TIM, perTim } from '../../shared/tim';
import type { GiftAdu, KartuAdu, MomenAdu, PerTim, StAdu } from '../tipe';
import type { SalinanAdu } from './tipe-potret';

const MAKS_PENGIRIM_ADU = 100;

export const angkaPerTim = (masuk: unknown, baca: (nilai: unknown) => number): PerTim<number> => {
  const rekam = keRekam(masuk);
  return perTim((tim) => baca(rekam[tim]));
};

const salinMomen = (momen: MomenAdu | null): MomenAdu | null =>
  momen && { ...momen, skor: { ...momen.skor }, kartu: momen.kartu.map((k) => ({ ...k })) };

const salinGift = (gift: GiftAdu | null) => gift && { ...gift };

/** The duel's live state as a snapshot keeps it. */
export const salinAdu = (st: StAdu): SalinanAdu => ({
  menangRonde: { ...st.menangRonde },
  momen: salinMomen(st.momen),
  momenT: st.momenT,
  terakhir: perTim((tim) => salinGift(st.terakhir[tim])),
  besar: { ...st.besar },
  lv: st.lv,
  lvTampil: st.lvTampil,
  aktif: st.aktif,
  m: { ...st.m },
  pengirim: perTim((tim) => [...st.pengirim[tim]].sort((a, b) => b[1] - a[1]).slice(0, MAKS_PENGIRIM_ADU)),
});

/** Writes a kept state into the live one, whose `m` and sender maps stay the same records. */
export function pulihkanAdu(st: StAdu, salinan: SalinanAdu): void {
  st.menangRonde = { ...salinan.menangRonde };
  st.momen = salinMomen(salinan.momen);
  st.momenT = salinan.momenT;
  st.terakhir = perTim((tim) => salinGift(salinan.terakhir[tim]));
  st.besar = { ...salinan.besar };
  st.lv = salinan.lv;
  st.lvTampil = salinan.lvTampil;
  st.aktif = salinan.aktif;
  for (const tim of DAFTAR_TIM) {
    st.m[tim] = salinan.m[tim];
    st.pengirim[tim].clear();
    for (const [nama, meter] of salinan.pengirim[tim]) st.pengirim[tim].set(nama, meter);
  }
}

function saringGift(masuk: unknown): GiftAdu | null {
  if (!adalahRekam(masuk)) return null;
  const { by, kind, n, ev, t } = masuk;
  return {
    by: potongTeks(by, 60),
    kind: potongTeks(kind, 60),
    n: jepitNilai(n, 1),
    ev: potongTeks(ev, 60),
    t: jepitNilai(t),
  };
}

function saringKartu(masuk: unknown): KartuAdu {
  const { tim, t, ...kartu } = keRekam(masuk);
  const { t: _, ...isi } = saringGift(kartu) as GiftAdu;
  const hasil: KartuAdu = { tim: pilihDari(tim, DAFTAR_TIM, 'maju'), ...isi };
  if (typeof t === 'number' && Number.isFinite(t)) hasil.t = t;
  return hasil;
}

function saringMomen(masuk: unknown): MomenAdu | null {
  const momen = keRekam(masuk);
  const fase = pilihDari(momen.fase, ['intro', 'duel', 'hasil'] as const, null);
  if (!fase) return null;
  return {
    fase,
    t: jepitNilai(momen.t, 0, 0, 1e6),
    skor: angkaPerTim(momen.skor, (n) => jepitNilai(n, 0, 0, 1e12)),
    kartu: keDaftar(momen.kartu).slice(0, 2).map(saringKartu),
    menang: pilihDari(momen.menang, ['maju', 'mundur', 'seri'] as const, ''),
    bonus: jepitNilai(momen.bonus, 0, 0, 1e12),
  };
}

const saringPengirim = (masuk: unknown) =>
  keDaftar(masuk)
    .filter((p): p is [string, number] => Array.isArray(p) && typeof p[0] === 'string' && Number.isFinite(p[1]))
    .filter(([nama]) => nama !== '')
    .slice(0, MAKS_PENGIRIM_ADU)
    .map(([nama, meter]): [string, number] => [nama.slice(0, 40), meter]);

export function saringAdu(masuk: unknown): SalinanAdu {
  const adu = keRekam(masuk);
  const terakhir = keRekam(adu.terakhir);
  const pengirim = keRekam(adu.pengirim);
  return {
    menangRonde: angkaPerTim(adu.menangRonde, (n) => jepitNilaiBulat(n, 0, 0, 1e6)),
    momen: saringMomen(adu.momen),
    momenT: jepitNilai(adu.momenT, -99),
    terakhir: perTim((tim) => saringGift(terakhir[tim])),
    besar: angkaPerTim(adu.besar, (n) => jepitNilai(n, -99)),
    lv: jepitNilaiBulat(adu.lv, 0, 0, 5),
    lvTampil: jepitNilaiBulat(adu.lvTampil, 0, 0, 5),
    aktif: adu.aktif === true,
    m: angkaPerTim(adu.m, (n) => jepitNilai(n, 0, 0, 1e12)),
    pengirim: perTim((tim) => saringPengirim(pengirim[tim])),
  };
}
