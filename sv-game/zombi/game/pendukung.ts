import { Vector3 } from 'three';
import type { TimZombi } from '../../shared/zombi/aksi';
import type { PinNamaZombi } from '../hud';
import { type IntiZombi, teratasZombi } from '../inti';
import { deret } from '../kit';
import { MAKS_PENDUKUNG_ZOMBI } from '../pendukung';
import type { PentasZombi } from './tipe';

const SELANG_PAPAN = 0.5;
const PIN_MAKS = 6;
/** A pin shows a little beyond the picture's edge, which lies at 1. */
const TEPI_PIN = 1.1;

/** Keeps the supporters in step with the tallies. */
export function buatPapanPendukungZombi({ S, pendukung, avatar }: PentasZombi, inti: IntiZombi) {
  let versi: number | null = null;
  let tunggu = 0;

  const teratas = (tim: TimZombi) =>
    teratasZombi(inti.papan().mvp[tim], MAKS_PENDUKUNG_ZOMBI).map(([nama, koin]) => ({
      nama,
      koin,
      av: avatar.dari(nama),
    }));

  return {
    /** The next step sends the boards, whatever their version says. */
    segarkan() {
      versi = null;
      tunggu = 0;
    },
    langkah(dt: number) {
      tunggu -= dt;
      if (versi === S.mvpV || tunggu > 0) return;
      versi = S.mvpV;
      tunggu = SELANG_PAPAN;
      pendukung.setTim({ lapar: teratas('lapar'), kebun: teratas('kebun') });
    },
  };
}

/** Gives what hands the HUD the supporters' name pins; it is called after the frame is drawn. */
export function buatPinZombi({ ctx, pendukung, hud, avatar }: PentasZombi): (tampil: boolean) => void {
  const pin = deret(
    PIN_MAKS,
    (): PinNamaZombi => ({ x: 0, y: 0, nama: '', av: '', tim: 'lapar', mahkota: false, a: 0 }),
  );
  const titik = new Vector3();

  function isi(): number {
    let banyak = 0;
    for (const label of pendukung.label()) {
      const { x, y, z } = titik.copy(label.pos).project(ctx.camera);
      if (banyak === PIN_MAKS || Math.abs(z) > 1 || Math.abs(x) > TEPI_PIN || Math.abs(y) > TEPI_PIN) continue;
      const satu = pin[banyak++];
      satu.x = 50 * (x + 1);
      satu.y = 50 * (1 - y);
      satu.nama = label.nama;
      satu.av = label.av || avatar.dari(label.nama);
      satu.tim = label.tim;
      satu.mahkota = label.mahkota;
      satu.a = label.tampil;
    }
    return banyak;
  }

  return (tampil) => hud.label(pin, tampil ? isi() : 0);
}
