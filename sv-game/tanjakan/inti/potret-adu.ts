/*
 * Carries the duel's state into a snapshot and back. `salinAdu` turns the live sender maps into
 * sorted lists; `saringAdu` rebuilds the same shape from a record of unknown content;
 * `pulihkanAdu` pours that into the live state. The last one checks nothing itself, so stored data
 * has to pass through `saringAdu` first.
 */
import { jepitNilai, jepitNilaiBulat, pilihDari, potongTeks } from '../../runtime/keadaan/jepit';
import { isiDari } from '../../runtime/keadaan/templat';
import { adalahRekam, keDaftar, keRekam } from '../../shared/bersih/saring';
import { DAFTAR_TIM, perTim } from '../../shared/tim';
import type { GiftAdu, KartuAdu, MomenAdu, PerTim, StAdu } from '../tipe';
import { buatSt } from './adu';
import type { SalinanAdu } from './tipe-potret';

const MAKS_PENGIRIM_ADU = 100;

/**
 * `baca` also gets the value of a team that is missing, so it must cope with undefined.
 */
export const angkaPerTim = (masuk: unknown, baca: (nilai: unknown) => number): PerTim<number> => {
  const rekam = keRekam(masuk);
  return perTim((tim) => baca(rekam[tim]));
};

/** The duel's live state as a snapshot keeps it. */
export const salinAdu = ({ pengirim, acc: _acc, ringT: _ringT, ...st }: StAdu): SalinanAdu => ({
  ...st,
  pengirim: perTim((tim) => [...pengirim[tim]].sort((a, b) => b[1] - a[1]).slice(0, MAKS_PENGIRIM_ADU)),
});

/** Writes a kept state into the live one, whose `m` and sender maps stay the same records. */
export function pulihkanAdu(st: StAdu, { m, pengirim, ...salinan }: SalinanAdu): void {
  // `m` and `pengirim` were taken out above, since this would otherwise replace the live records
  // that others may hold.
  Object.assign(st, salinan);
  Object.assign(st.m, m);
  for (const tim of DAFTAR_TIM) {
    // Without this, senders of the state before would stay among the restored ones.
    st.pengirim[tim].clear();
    for (const [nama, meter] of pengirim[tim]) st.pengirim[tim].set(nama, meter);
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
  // The cast holds because a rest object is always a record. The gift's `t` is dropped, as it
  // would give a time to a card that had none.
  const { t: _, ...isi } = saringGift(kartu) as GiftAdu;
  const hasil: KartuAdu = { tim: pilihDari(tim, DAFTAR_TIM, 'maju'), ...isi };
  if (typeof t === 'number' && Number.isFinite(t)) hasil.t = t;
  return hasil;
}

function saringMomen(masuk: unknown): MomenAdu | null {
  const momen = keRekam(masuk);
  const fase = pilihDari(momen.fase, ['intro', 'duel', 'hasil'] as const, null);
  // Without a known phase the whole moment goes, not just the field.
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

/**
 * Bad rows go before the cut, so they take no place from good ones.
 */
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
  // The fields after the spread must stay after it, to replace what the template let through.
  return {
    ...isiDari(salinAdu(buatSt()), adu),
    momen: saringMomen(adu.momen),
    terakhir: perTim((tim) => saringGift(terakhir[tim])),
    lv: jepitNilaiBulat(adu.lv, 0, 0, 5),
    lvTampil: jepitNilaiBulat(adu.lvTampil, 0, 0, 5),
    pengirim: perTim((tim) => saringPengirim(pengirim[tim])),
  };
}
