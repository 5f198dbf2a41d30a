/*
 * Poses the zombie's figure for each frame from the state of the round. `langkah` runs down the
 * timers for stumbling and looking back, which events set; `gambar` puts the figure at its place
 * on the road, lets the closing scene move it on from there, and hands pose and speed to the
 * figure.
 */
import { Vector3 } from 'three';
import { jepit } from '../../runtime/tiga-d/kit';
import { campur } from '../../shared/kurva';
import { JARAK_LARI_ZOMBI } from '../../shared/zombi/aksi';
import { KURVA_ZOMBI, kemajuanKurva } from '../aksi';
import { type MasukanTokoh, type ModeTokoh, TANGGA_DAPUR } from '../dunia';
import { DIAM_MENOLEH, diPintu, type KeadaanZombi, LAMA_FASE_ZOMBI } from '../inti';
import type { SinemaAkhirZombi } from './kamera';
import type { PentasZombi } from './tipe';

/** The winner's way into the kitchen: past the cook, from this second on, at this speed, and how far. */
const MASUK_DAPUR = { mulai: 2.6, laju: 1.4, jauh: 2.6, x: 0.25 } as const;
/** Inside he turns to the table, out of sight before the result shows. */
const KE_MEJA = { mulai: 4.4, sampai: LAMA_FASE_ZOMBI.akhir, x: 1.9 } as const;
const KAKI_TANGGA = JARAK_LARI_ZOMBI - TANGGA_DAPUR.mulai;

/**
 * The first match wins, so the order is the priority: the ending comes before a pause, a pause
 * before a stumble, and a stumble before being pushed back.
 */
function pilihMode(S: KeadaanZombi, sinema: SinemaAkhirZombi | null, tersandung: boolean): ModeTokoh {
  if (S.fase === 'hasil' && S.hasil?.pemenang === 'kebun') return 'pingsan';
  if (sinema?.pemenang === 'lapar') return sinema.t > 2.4 ? 'masuk' : 'gedor';
  if (S.fase === 'ayo' || S.fase === 'hasil') return 'diam';
  if (sinema) return sinema.t > 2.2 ? 'pingsan' : 'ditempat';
  // A pause in the middle of a jump keeps him in the air.
  if (S.jeda > 0) return S.diUdara ? 'udara' : 'diam';
  if (tersandung) return 'tersandung';
  if (S.dorongKebun) return 'ditempat';
  if (S.diUdara || S.pegas > 0) return 'udara';
  return diPintu(S) ? 'gedor' : 'lari';
}

/**
 * At a share of 0.8 it gives 0, at 0.5 it gives 1 and at 0.3 it gives 2. Without a maximum he
 * counts as fully rested.
 */
function hitungCapek({ tenaga, tenagaMax }: KeadaanZombi): number {
  const sisa = tenagaMax > 0 ? tenaga / tenagaMax : 1;
  return sisa <= 0.3 ? 2 : Number(sisa <= 0.6);
}

/** Lets the zombie's figure act out the round. */
export function buatLakonZombi({ S, dunia, ctx: { zombi } }: PentasZombi) {
  const masukan: MasukanTokoh = { laju: 0, vx: 0, y: 0, mode: 'diam', capek: 0, menoleh: false };
  const gerbang = new Vector3();
  let sisaSandung = 0;
  let sisaToleh = 0;

  /** The winner goes in to eat; the loser staggers to the start marker. */
  function pergi({ pemenang, t }: SinemaAkhirZombi) {
    // `gambar` has just set this position afresh, so the shifts below start from the road in each
    // frame and don't add up.
    const { position } = zombi.obj;
    if (pemenang === 'lapar') {
      const { mulai, laju, jauh, x } = MASUK_DAPUR;
      position.x = campur(position.x, x, kemajuanKurva(t, mulai, mulai + 0.6));
      // Nothing before second 2.6; at 3.6 he is 1.4 further in, and from about 4.46 on he stays at
      // 2.6.
      position.z -= jepit(laju * (t - mulai), 0, jauh);
      position.x += KE_MEJA.x * kemajuanKurva(t, KE_MEJA.mulai, KE_MEJA.sampai, KURVA_ZOMBI.masuk);
      // A quarter turn towards positive x, the way in which the line above moves him.
      zombi.obj.rotation.y = -0.5 * Math.PI * kemajuanKurva(t, KE_MEJA.mulai, KE_MEJA.mulai + 0.4);
    } else {
      const { x, z } = dunia.titikGerbang(gerbang);
      position.lerp(gerbang.set(x - 1.25, 0, z - 0.55), kemajuanKurva(t, 0.2, 2.8));
    }
  }

  return {
    tersandung() {
      sisaSandung = 0.7;
    },
    menoleh() {
      sisaToleh = 1.4;
    },
    langkah(dt: number) {
      sisaSandung = Math.max(0, sisaSandung - dt);
      sisaToleh = Math.max(0, sisaToleh - dt);
    },
    gambar(dt: number, sinema: SinemaAkhirZombi | null) {
      zombi.obj.position.set(S.x, 0, -S.pos);
      zombi.obj.rotation.y = 0;
      // The winner is inside by then, while the loser stays in view, lying down.
      zombi.obj.visible = S.fase !== 'hasil' || S.hasil?.pemenang !== 'lapar';
      if (sinema) pergi(sinema);
      // Held between 2.6 and 9, so the figure gets a walking pace even when he stands still.
      masukan.laju = jepit(Math.abs(S.vMaju), 2.6, 9);
      masukan.vx = S.jeda > 0 ? 0 : S.vx;
      // The simulation stops with the round; a jump that was under way comes down.
      const melayang = sinema ? S.y * (1 - kemajuanKurva(sinema.t, 0, 0.4)) : S.y;
      // Lifts him onto the kitchen's stairs over 1.6 of road, on top of any jump.
      masukan.y = melayang + TANGGA_DAPUR.tinggi * kemajuanKurva(S.pos, KAKI_TANGGA, KAKI_TANGGA + 1.6);
      masukan.mode = pilihMode(S, sinema, sisaSandung > 0);
      masukan.capek = hitungCapek(S);
      // The look back ends early if `S.diam` falls below its threshold before the 1.4 seconds are
      // over.
      masukan.menoleh = sisaToleh > 0 && S.diam >= DIAM_MENOLEH;
      zombi.update(dt, masukan);
    },
  };
}

export type LakonZombi = ReturnType<typeof buatLakonZombi>;
