/*
 * Moves and paints the cart and the seller behind it. `perbarui` advances the step phase, the
 * wheel angle and the wobble, which the two painters only read. Both painters take the cart's
 * place from the same function, so the seller stays with it through the closing scene.
 */
import { campur } from '../../runtime/kanvas/easing';
import type { KeadaanPentoldaki } from '../inti';
import {
  GAMBAR_TOKOH_PENTOLDAKI,
  JARI_RODA,
  PENEMPATAN_PENTOLDAKI,
  type SifatGerobak,
  type SifatMangBakso,
} from '../tokoh';
import { LEWAT_GERBANG, TEMPAT_NYEBUR, tenggelam } from './akhir';
import type { AdeganBarisan } from './tipe';

const UKURAN_MANG = 1.25;

/**
 * Phase per second: 8 at rest, 14 at a speed of 5, and 18 at most however fast the cart rolls.
 * Held up or at the gate it is 15 at any speed, and `macet` freezes it.
 */
function lajuLangkah({ host: { keadaan }, vMaju }: KeadaanPentoldaki): number {
  if (keadaan === 'tertahan' || keadaan === 'gerbang') return 15;
  return keadaan === 'macet' ? 0 : 8 + Math.min(10, 1.2 * Math.abs(vMaju));
}

function letakGerobak({ S, akhir }: AdeganBarisan): number {
  if (!akhir) return S.pos;
  return akhir.maju ? S.pos + LEWAT_GERBANG * akhir.u : campur(S.pos, TEMPAT_NYEBUR, akhir.u);
}

/** The cart and the seller at its handle. */
export function buatLukisGerobak() {
  const sifatGerobak: SifatGerobak = {};
  const sifatMang: SifatMangBakso = {};
  let fase = 0;
  let putar = 0;
  /** The wobble after a hit, 1 to 0. */
  let oleng = 0;

  function perbarui(dt: number, S: KeadaanPentoldaki) {
    fase += dt * lajuLangkah(S);
    putar += (S.vMaju * dt) / JARI_RODA;
    // A hit dies out in 1 / 1.4, about 0.71 s. The floor at 0 keeps the wobble from swinging on
    // with its sign turned.
    oleng = Math.max(0, oleng - 1.4 * dt);
  }

  function miring({ dunia, akhir, tv }: AdeganBarisan, x: number): number {
    if (!akhir?.brak || akhir.maju)
      return -0.9 * Math.atan(dunia.kemiringan(x - 0.8)) + 0.06 * Math.sin(22 * tv) * oleng;
    // The first sine is 0 at both ends, so the cart tips by 0.15 halfway and ends level but for
    // the rocking.
    return -0.15 * Math.sin(Math.PI * akhir.u) + 0.08 * tenggelam(akhir) * Math.sin(2.5 * tv);
  }

  function gambarGerobak(adegan: AdeganBarisan, turbo: number) {
    const { ctx, kamera, dunia, S, tv, meter, tebal } = adegan;
    const x = letakGerobak(adegan);
    const dalam = tenggelam(adegan.akhir);
    const y = dunia.tinggiTanah(x) + 0.6 * S.host.y + dalam * (0.06 * Math.sin(3 * tv) - 0.35);
    sifatGerobak.s = meter;
    sifatGerobak.turbo = turbo;
    sifatGerobak.lompat = 0.25 * S.host.y;
    const sudut = miring(adegan, x);
    GAMBAR_TOKOH_PENTOLDAKI.gerobak(
      ctx,
      kamera.keX(x),
      kamera.keY(y),
      meter,
      tebal,
      sudut,
      putar,
      tv,
      dalam === 0,
      sifatGerobak,
    );
  }

  function gambarMang(adegan: AdeganBarisan) {
    const { ctx, kamera, dunia, S, tv, meter, tebal, akhir } = adegan;
    const menang = akhir?.maju ? akhir.u : 0;
    const kalah = akhir && !akhir.maju ? akhir.u : 0;
    const dalam = tenggelam(akhir);
    // After a loss he closes up to 60% of his usual distance as `u` reaches 1.
    const x = letakGerobak(adegan) - PENEMPATAN_PENTOLDAKI.hostJarak * (1 - 0.4 * kalah);
    const naik = S.host.y + 0.25 * menang * Math.abs(Math.sin(6 * tv)) + dalam * (0.08 * Math.sin(3 * tv + 1) - 0.3);
    // The record is used again, so each field is written every frame; a skipped one would carry
    // over an old pose.
    sifatMang.s = meter;
    sifatMang.fase = fase;
    sifatMang.tv = tv;
    sifatMang.keadaan = akhir ? 'akhir' : S.host.keadaan;
    sifatMang.menoleh = S.host.menoleh && !akhir && S.host.keadaan !== 'macet';
    sifatMang.sorak = akhir?.brak && akhir.maju;
    sifatMang.sedih = akhir?.brak && !akhir.maju;
    sifatMang.pose = dalam > 0.5 ? 'nyebur' : undefined;
    const layarY = kamera.keY(dunia.tinggiTanah(x) + naik);
    GAMBAR_TOKOH_PENTOLDAKI.mangBakso(ctx, kamera.keX(x), layarY, UKURAN_MANG * meter, tebal, sifatMang);
  }

  return {
    perbarui,
    gambarGerobak,
    gambarMang,
    tabrak() {
      oleng = 1;
    },
  };
}
