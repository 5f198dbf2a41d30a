/*
 * Turns the core's gift events into flights, scenes, sounds and splashes of water. 'lepas'
 * launches a throw, 'kena' ties the stream to its kind's record in `keadaan.tempel`, and
 * 'arusSelesai' unties it and may leave an epilogue. The step and draw passes then read those
 * records. dengarLemparanLomba makes the subscriptions, and pulihkanAksiPacu3 rebuilds the scene
 * data after a restore or a reset.
 */
import { adalahKindLomba } from '../../../shared/lomba';
import {
  bunyiKenaLomba,
  faktorPartikelLomba,
  guncangKameraLomba,
  kilatLayarLomba,
  lamaTerbangLomba,
  lepaskanArusLomba,
  pulihkanTempelLomba,
  TERBANG_HATI_LOMBA,
  tanpaJatahPartikelLomba,
  tempelkanArusLomba,
  terbangkanLomba,
} from '../../mesin/efek';
import type { ArusGift, GiftLomba } from '../../mesin/inti';
import { ARAH_LUAR } from '../../mesin/kartu/gerak';
import { cipratAirPacu3, percikBesarPacu3 } from '../dunia/semburan';
import { reaksiPenariPacu3 } from '../jalur/kait';
import { titikJalurTuanPacu3 } from '../jalur/pose';
import type { AksiTempel } from '../keadaan';
import { WARNA_TIM_PACU3 } from '../palet';
import type { PentasPacu3 } from '../pentas';
import { ANIMASI_AKSI_PACU3 } from './adegan';
import { dengarAduPacu3 } from './adu';
import { panggilKait } from './jaga';
import { konteksAksiPacu3 } from './konteks';
import { teriakDiLayarPacu3 } from './tanda';
import { dataAksiBaru } from './waktu';

// What is seen and heard when a gift is thrown, hits, and has paid out.

const X_SERU = { maju: 200, mundur: 560 };

/**
 * The epilogue of `maju3` sits under `~maju3`, so it can stand beside a main record of the same
 * kind.
 */
const kunciEpilog = (kind: string) => `~${kind}`;

function terbangkan({ keadaan }: PentasPacu3, { akey, tier, sisi, dariTunda }: GiftLomba, dur: number) {
  terbangkanLomba(keadaan.proyektil, { akey, tier, sisi, t: 0, dur, tunda: dariTunda });
}

/** The core throws no likes, so their marks start when they are booked. */
export const lemparHatiLikePacu3 = (pentas: PentasPacu3, like: GiftLomba) =>
  terbangkan(pentas, like, TERBANG_HATI_LOMBA);

function reaksiKenaAksiPacu3(pentas: PentasPacu3, { akey, sisi, tier }: GiftLomba) {
  const { reaksi, seru, goyang, kilat, jangkar } = ANIMASI_AKSI_PACU3[akey];
  if (reaksi) reaksiPenariPacu3(pentas, reaksi, tier >= 4 ? 1.6 : 0.9);
  if (seru) {
    const y = titikJalurTuanPacu3(pentas, jangkar).y - 150;
    teriakDiLayarPacu3(pentas, X_SERU[sisi], y, seru, WARNA_TIM_PACU3[sisi].terang, tier === 5 ? 64 : 50);
  }
  if (goyang) guncangKameraLomba(pentas, goyang);
  if (kilat) kilatLayarLomba(pentas, ...kilat, true);
}

/**
 * The count grows with the tier and shrinks with q: tier 4 at q = 1 gives 3 + 8 + 1 = 12, and the
 * added 1 leaves a drop even at q = 0. A deferred gift stops at a flat 3, whatever its tier.
 */
function percikKenaAksiPacu3(pentas: PentasPacu3, { akey, sisi, tier, dariTunda }: GiftLomba) {
  const { x, y } = titikJalurTuanPacu3(pentas, ANIMASI_AKSI_PACU3[akey].jangkar);
  if (dariTunda) return cipratAirPacu3(pentas, x, y, 3, 0.8);
  const q = faktorPartikelLomba(pentas);
  const luar = ARAH_LUAR[sisi];
  cipratAirPacu3(pentas, x, y + 6, Math.round((3 + 2 * tier) * q) + 1, 0.7 + 0.15 * tier, 0.5 * luar);
  if (tier < 4) return;
  // The count still follows q, from 4 at zero to 18 at one.
  tanpaJatahPartikelLomba(pentas, () => percikBesarPacu3(pentas, x + 40 * luar, y + 8, Math.round(14 * q) + 4, 1.1));
}

/**
 * The scene data is renewed only when tempelkanArusLomba answers true; otherwise the running scene
 * keeps its own. The sound is asked for in both cases, while likes bring neither a reaction nor
 * water.
 */
function kena(pentas: PentasPacu3, gift: GiftLomba, arus: ArusGift) {
  const { keadaan } = pentas;
  const rec = tempelkanArusLomba(keadaan, arus, gift.nama) && keadaan.tempel[arus.akey];
  if (rec) {
    rec.data = dataAksiBaru(0);
    // A leftover epilogue would be drawn along with the new scene, since gambarAdegan holds back
    // only main records.
    delete keadaan.tempel[kunciEpilog(rec.akey)];
    if (!gift.dariTunda && !gift.like) reaksiKenaAksiPacu3(pentas, gift);
  }
  bunyiKenaLomba(pentas, gift, ANIMASI_AKSI_PACU3[gift.akey].kena);
  if (!gift.like) percikKenaAksiPacu3(pentas, gift);
}

/**
 * The copy gets its own `ids` set, so the old record's is not shared. `t0` restarts its age at
 * zero, and a null `akhir` lets langkahAdegan step it until the age reaches the epilogue's `dur`.
 * Of the old data only `maju` is carried over.
 */
function pasangEpilogAksiPacu3({ keadaan }: PentasPacu3, rec: AksiTempel) {
  const data = dataAksiBaru(0, rec.data.maju);
  keadaan.tempel[kunciEpilog(rec.akey)] = {
    ...rec,
    n: 1,
    ids: new Set(),
    t0: keadaan.now,
    akhir: null,
    data,
    epilog: true,
  };
}

function akhiriArus(pentas: PentasPacu3, arus: ArusGift) {
  const rec = lepaskanArusLomba(pentas.keadaan, arus) && pentas.keadaan.tempel[arus.akey];
  if (!rec) return;
  const { selesai, epilog } = ANIMASI_AKSI_PACU3[rec.akey];
  // `selesai` runs before the epilogue is made, so a change it makes to `rec.data.maju` is carried
  // into it.
  panggilKait(selesai, rec, konteksAksiPacu3(pentas, rec), undefined);
  if (epilog) pasangEpilogAksiPacu3(pentas, rec);
}

/** After a restore: the scenes of the running streams go on, past their entrance. */
export function pulihkanAksiPacu3({ keadaan }: PentasPacu3) {
  pulihkanTempelLomba(keadaan);
  for (const [kunci, rec] of Object.entries(keadaan.tempel)) {
    // A snapshot of another version may carry a kind that this page cannot show.
    if (rec && adalahKindLomba(kunci)) rec.data = dataAksiBaru(null);
    else delete keadaan.tempel[kunci];
  }
}

export function dengarLemparanLomba(pentas: PentasPacu3) {
  const { on } = pentas.konteks.inti;
  // The kind test comes first because the handlers read fields straight from the kind's entry in
  // ANIMASI_AKSI_PACU3, which would throw for a key without one.
  on('lepas', ({ gift }) => adalahKindLomba(gift.akey) && terbangkan(pentas, gift, lamaTerbangLomba(gift)));
  on('kena', ({ gift, arus }) => adalahKindLomba(gift.akey) && kena(pentas, gift, arus));
  on('arusSelesai', ({ arus }) => {
    for (const satu of arus) akhiriArus(pentas, satu);
  });
  // A reset drops the streams without ending them, and their scenes would stay for good.
  on('reset', () => pulihkanAksiPacu3(pentas));
  dengarAduPacu3(pentas);
}
