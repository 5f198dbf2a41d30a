/*
 * Turns a recipe's layers into finished signals. Each layer gets a source, which is then sped,
 * overdriven, filtered and shaped, and measured last, so that its gain can bring it to the level
 * it asks for. Groups and repeats send their inner layers through the same steps and treat the mix
 * as a new source. One random generator is handed through all the layers, so they are made
 * strictly one after another. At the end the layers are mixed once for each side, and the room is
 * added.
 */
import { type Acak, buatAcak } from '../../../sv-game/shared/acak';
import type { Lapis, Olah, Resep } from '../lapis';
import { mainkanFrasa } from './bank';
import { gaung } from './ruang';
import { saring } from './saring';
import { buatDesis, buatKetuk, buatNada, buatVokal } from './sintesis';
import {
  bentang,
  CUPLIK,
  campur,
  dariDb,
  haluskanTepi,
  keCuplik,
  type Potongan,
  PUTARAN,
  puncak,
  type Sinyal,
  ubahLaju,
} from './sinyal';
import { kurvaDaya, terkeras } from './ukur';

/** A layer's level is that of its loudest 50 ms, but a click counts as no less than a quarter of its peak. */
const JENDELA_LAPIS = 0.05;
const PUNCAK_LAPIS = 4;

async function buatSumber(lapis: Lapis, acak: Acak): Promise<Sinyal> {
  switch (lapis.jenis) {
    case 'nada':
      return buatNada(lapis);
    case 'desis':
      return buatDesis(lapis.lama, acak);
    case 'vokal':
      return buatVokal(lapis, acak);
    case 'ketuk':
      return buatKetuk(lapis);
    case 'frasa':
      return mainkanFrasa(lapis, acak);
    case 'gabung':
      return campur(await bunyikanSemua(lapis.lapis, acak));
    // The inner layer is made once, and copies of equal speed share one signal. Only its `sinyal`
    // is taken, so its own `t` and `db` have no effect here.
    case 'ulang': {
      const { sinyal } = await bunyikanLapis(lapis.isi, acak);
      const menurutLaju = new Map<number, Sinyal>();
      const potongan = lapis.salinan.map(({ t, laju = 1, db = 0 }) => {
        const salinan = menurutLaju.get(laju) ?? ubahLaju(sinyal, laju);
        menurutLaju.set(laju, salinan);
        return { sinyal: salinan, mulai: keCuplik(t), gain: dariDb(db) };
      });
      return campur(potongan);
    }
  }
}

function bentukKeras(sinyal: Sinyal, { getar, selubung, luruh }: Olah): void {
  const n = sinyal.length;
  if (getar) {
    const cepat = bentang(getar[0], n, 'rasio');
    for (let i = 0, fase = 0; i < n; fase += cepat[i++] / CUPLIK) {
      // Swings between 1 and 1 - depth, starting at 1: a depth of 0.4 dips to 0.6.
      sinyal[i] *= 1 - getar[1] * (0.5 - 0.5 * Math.cos(PUTARAN * fase));
    }
  }
  if (selubung !== undefined) {
    const bentuk = bentang(selubung, n);
    for (let i = 0; i < n; i++) sinyal[i] *= bentuk[i];
  }
  if (luruh) {
    // Falls to a thousandth, or 60 dB, in `luruh` seconds.
    const susut = 0.001 ** (1 / keCuplik(luruh));
    for (let i = 0, besar = 1; i < n; i++, besar *= susut) sinyal[i] *= besar;
  }
}

async function bunyikanLapis(lapis: Lapis, acak: Acak): Promise<Potongan> {
  let sinyal = ubahLaju(await buatSumber(lapis, acak), lapis.laju ?? 1);
  if (lapis.kotor) {
    // The peak enters tanh at exactly `kotor`, whatever the source's level.
    const dorong = lapis.kotor / puncak(sinyal);
    sinyal = sinyal.map((nilai) => Math.tanh(nilai * dorong));
  }
  sinyal = (lapis.saring ?? []).reduce(saring, sinyal);
  // This and the next step work in place, so `buatSumber` must hand out an array that nobody else
  // keeps.
  bentukKeras(sinyal, lapis);
  haluskanTepi(sinyal, 0.0005, 0.004);
  // A click with a peak of 0.8 and a 50 ms level of 0.05 counts as 0.2, so at 0 dB its gain is 5.
  // Near silence gets a gain of 0 instead of a huge one.
  const besar = Math.max(dariDb(terkeras(kurvaDaya([sinyal]), JENDELA_LAPIS)), puncak(sinyal) / PUNCAK_LAPIS);
  return { sinyal, mulai: keCuplik(lapis.t ?? 0), gain: besar > 1e-9 ? dariDb(lapis.db ?? 0) / besar : 0 };
}

async function bunyikanSemua(semua: readonly Lapis[], acak: Acak): Promise<Potongan[]> {
  const potongan: Potongan[] = [];
  for (const lapis of semua) potongan.push(await bunyikanLapis(lapis, acak));
  return potongan;
}

/** A recipe as it sounds, for as long as it rings: one signal, or two where a layer has a side. */
export async function bunyikan({ lapis, ruang }: Resep): Promise<Sinyal[]> {
  const potongan = await bunyikanSemua(lapis, buatAcak());
  const arah = lapis.some(({ pan }) => pan) ? [-1, 1] : [0];
  return arah.map((ke, sisi) => {
    // Keeps the power of both sides together the same: a pan of 0.5 gives 0.707 and 1.225, whose
    // squares add up to 2. A pan beyond -1 to 1 would give NaN.
    const kering = campur(potongan.map((p, i) => ({ ...p, gain: p.gain * Math.sqrt(1 + ke * (lapis[i].pan ?? 0)) })));
    if (!ruang) return kering;
    const basah = { sinyal: gaung(kering, ruang[1], sisi), mulai: 0, gain: ruang[0] };
    return campur([{ sinyal: kering, mulai: 0, gain: 1 }, basah]);
  });
}
