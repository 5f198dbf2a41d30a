/*
 * Plants a frame with up to three crackers ahead of the zombie and lets them burst into crumbs one
 * by one. What has been eaten is kept as bits in keadaan.f, which makan sets through sekali and
 * gantungkan reads back to decide what still hangs. The frame gets its place once, in mulai, so
 * the zombie comes to it; crumbs live in a separate pool outside the frame.
 */
import { Group } from 'three';
import { acakAntara, acakSekitar } from '../../../../shared/acak';
import { buatInstans, buatKolamSerpih, pasangPoros, WARNA_PARTIKEL_ZOMBI } from '../../../kit';
import { depanDapur, sekali } from '../../bantu';
import { kemajuan } from '../../kurva';
import { buangSemua, mantul, takNol } from '../gerak';
import * as model from '../model';
import { BAHAN_LAPAR, INSTANS, pasangModel } from '../model';
import type { KeadaanAktorLapar, PembuatAdegan } from '../tipe';

const { sin, min, abs } = Math;
const { amber, debu } = WARNA_PARTIKEL_ZOMBI;
/** Where the crackers hang across the frame. */
const GANTUNG = [0, -0.5, 0.5];
/**
 * Gives 4, 8 and 16 for the three crackers. Bits 1 and 2 belong to the dust at the start and at
 * the end, so the shift must begin at 4.
 */
const bitDimakan = (i: number) => 4 << i;

/** A frame of hanging crackers stands on the road; the zombie eats them as it passes. */
export const buatKerupuk: PembuatAdegan = (_ctx, { sembur }) => {
  const obj = new Group();
  const rangka = pasangPoros(obj);
  pasangModel(rangka, model.gantungan());
  const kerupuk = buatInstans(rangka, model.kerupuk(), BAHAN_LAPAR.kerupuk(INSTANS), GANTUNG.length);
  const remah = buatKolamSerpih({
    scene: obj,
    geometri: model.serpih(),
    bahan: BAHAN_LAPAR.serpihKerupuk(),
    cap: 18,
    pantul: 0.35,
    grav: 12,
    putar: 12,
    jari: 0.07,
  });

  function makan(keadaan: KeadaanAktorLapar, i: number) {
    const { t } = keadaan;
    const x = rangka.position.x + GANTUNG[i];
    const { z } = rangka.position;
    // The zombie runs towards lower z, so it has arrived once its z is no more than 0.25 above the
    // frame's and it is within 0.6 sideways.
    const sampai = keadaan.z <= z + 0.25 && abs(keadaan.x - x) < 0.6;
    // A cracker that the zombie misses still goes by the clock, at 0.95, 1.15 or 1.35 s for i = 0,
    // 1, 2. None goes before 0.6 s.
    if (!sekali(keadaan, bitDimakan(i), t > 0.6 && (sampai || t > 0.95 + 0.2 * i))) return;
    // Six crumbs for each of three crackers add up to 18, the pool's capacity.
    for (let n = 0; n < 6; n++) {
      const dariX = x + acakSekitar(0.15);
      const ukuran = acakAntara(0.8, 1.3);
      remah.emit(
        dariX,
        1.7,
        z + acakSekitar(0.05),
        acakSekitar(1.5),
        acakAntara(1, 3),
        acakAntara(0.2, 2.2),
        ukuran,
        1.3,
      );
    }
    sembur.kilau(x, 1.7, z, 4, amber, 2.2, 0.14);
  }

  function gantungkan(keadaan: KeadaanAktorLapar) {
    const { t, g } = keadaan;
    // The swing calms down from 0.3 to 0.12 between 0.4 and 2.4 s.
    const ayun = 0.3 * (1 - 0.6 * kemajuan(t, 0.4, 2.4));
    let utuh = 0;
    for (let i = 0; i < min(GANTUNG.length, 1 + g); i++) {
      // Runs before the flag is tested, so a cracker vanishes in the same frame in which its
      // crumbs appear.
      makan(keadaan, i);
      if (keadaan.f & bitDimakan(i)) continue;
      // Slots are filled without gaps, because selesai gets just a count: with cracker 0 eaten,
      // cracker 1 moves into slot 0 but keeps its own place on the frame.
      kerupuk.taruh(utuh++, GANTUNG[i], 2.25, 0, 0.15 * sin(3.1 * t + i), 0, ayun * sin(4.2 * t + 1.3 * i));
    }
    kerupuk.selesai(utuh);
  }

  return {
    obj,
    maks: 5,
    mulai({ x, z }) {
      rangka.position.set(x, 0, depanDapur(z - 1.6, 3));
      remah.kosongkan();
    },
    gerak(keadaan, dt) {
      const { x, z } = rangka.position;
      rangka.scale.setScalar(takNol(mantul(keadaan.t, 0, 0.4) * keadaan.ada));
      gantungkan(keadaan);
      if (sekali(keadaan, 1, true)) sembur.debu(x, 0.1, z, 5, 0, debu, 0.5);
      if (sekali(keadaan, 2, keadaan.tutup > 0)) sembur.debu(x, 0.1, z, 4);
      remah.update(dt);
    },
    buang: buangSemua(kerupuk, { buang: remah.bersih }),
  };
};
