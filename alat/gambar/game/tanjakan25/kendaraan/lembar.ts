/*
 * Turns the vehicle models and a few loose wheel rims into three sheets: one for the host's
 * vehicles, two for the traffic. Models come from the builders as plain parts and anchors;
 * bingkaiDari turns them to suit the role's entry in ATLAS and frames them at its scale. Rims skip
 * the projector and are drawn flat. Object keys become frame keys.
 */
import { ATLAS } from '../../../../../sv-game/shared/tanjakan/tabel-25d';
import type { Bingkai } from '../../../atlas/tipe';
import { type Bahan, bulat, gores, pulas, ulang } from '../../../kuas';
import { kutub } from '../../../kuas-padat';
import { BAHAN, GARIS } from '../gaya';
import { datar, lembar } from '../lembar';
import { bingkaiModel, letakkan, type Model } from '../proyektor';
import { bus, ekskavator, horeg, tanki, trukSawit } from './berat';
import { angkot, jip, kopdes, mogok, pikapBiru, sport, van } from './mobil';
import { ojol } from './ringan';

/** A rim seen from straight ahead. It has no light side, since it spins, and one coloured hole that shows it. */
function velg(kunci: string, bahan: Bahan, lubang: number, besar: number, poros: Bahan): Bingkai {
  // Hole 0 is the red one, and the holes are spread evenly whatever their number: five stand 72
  // degrees apart.
  const gambar =
    pulas(bulat(0, 0, 24), GARIS) +
    pulas(bulat(0, 0, 22), bahan[0]) +
    pulas(bulat(0, 0, 18.5), bahan[1]) +
    ulang(lubang, (i) => pulas(bulat(...kutub((i * 360) / lubang, 13), besar), i ? BAHAN.karet[2] : BAHAN.merah[1])) +
    gores(bulat(0, 0, 6), GARIS, 2.4) +
    pulas(bulat(0, 0, 6), poros[1]);
  return datar(kunci, [-24, -24, 24, 24], gambar, undefined, { kunci: 'velg' });
}

/**
 * The role decides everything but the shape: a `hadap` of 'turun' mirrors the model, `k` sets the
 * scale, and `sorot` is on for the host alone.
 */
const bingkaiDari = (peran: keyof typeof ATLAS, model: Record<string, Model>) =>
  Object.entries(model).map(([kunci, satu]) =>
    bingkaiModel(kunci, letakkan(satu, { balik: ATLAS[peran].hadap === 'turun' }), ATLAS[peran].k, {
      sorot: peran === 'host',
    }),
  );

export const LEMBAR_KENDARAAN = [
  lembar('host', 'kendaraan', [
    ...bingkaiDari('host', {
      'host-van': van(),
      'varian-jip': jip(),
      'varian-angkot': angkot(),
      'varian-pikap': pikapBiru(),
      'varian-sport': sport(),
    }),
    velg('velg-mobil', BAHAN.baja, 5, 4.4, BAHAN.putih),
    velg('velg-truk', BAHAN.kuning, 6, 3.4, BAHAN.besi),
    velg('velg-motor', BAHAN.baja, 3, 6, BAHAN.kuning),
    velg('velg-bus', BAHAN.putih, 8, 3, BAHAN.ungu),
  ]),
  lembar('maju', 'kendaraan', bingkaiDari('maju', { ojol: ojol(), kopdes: kopdes(), bus: bus(), tanki: tanki() })),
  lembar(
    'mundur',
    'kendaraan',
    bingkaiDari('mundur', {
      angkot: angkot(true),
      sawit: trukSawit(),
      mogok: mogok(),
      'ekskavator-jalan': ekskavator(false),
      'ekskavator-dorong': ekskavator(true),
      horeg: horeg(),
    }),
  ),
];
