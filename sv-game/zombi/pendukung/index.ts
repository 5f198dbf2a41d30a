/*
 * Joins two teams' rows of supporters into one object and lends both the same stage: a burst
 * emitter, a pool of pins and one mesh of crowns. Names enter through `setTim`, are tidied and go
 * to the rows. Each `update` empties the pin list and the crown count, lets the rows fill them
 * again and then closes the crown mesh, so `label` shows what the last update left.
 */
import { Vector3 } from 'three';
import { DAFTAR_TIM_ZOMBI, type TimZombi } from '../../shared/zombi/aksi';
import type { KonteksAksiZombi } from '../aksi/tipe';
import { bahanWarnaVerteks, buatInstans, buatSemburan, deret, geometriMahkota, tempelInstans } from '../kit';
import { buatBarisanKebun } from './kebun';
import { buatBarisanLapar } from './lapar';
import {
  type EntriPendukung,
  type LabelPendukung,
  MAKS_PENDUKUNG_ZOMBI,
  type PanggungPendukung,
  PIN_SETIM,
} from './tipe';

export { MAKS_PENDUKUNG_ZOMBI } from './tipe';

/** The round's top gifters, in the world beside the zombie. */
export interface PendukungZombi {
  /** Each team's gifters, best first. */
  setTim(tim: Partial<Record<TimZombi, readonly EntriPendukung[]>>): void;
  /** Once a drawn frame, with the time after slow motion. */
  update(dt: number, t: number): void;
  /** The team cheers, at most once a second. */
  sorak(tim: TimZombi): void;
  /** This frame's name pins; list and records are reused. */
  label(): readonly LabelPendukung[];
  bersih(): void;
}

const JEDA_SORAK = 1;

const buatPin = (tim: TimZombi) =>
  deret(PIN_SETIM, (i): LabelPendukung => ({ nama: '', av: '', pos: new Vector3(), tim, mahkota: i === 0, tampil: 0 }));

/**
 * A missing or malformed list becomes an empty one, so a team left out of `setTim` is cleared and
 * does not keep its old names.
 */
function rapikan(daftar?: readonly EntriPendukung[]) {
  const teratas: readonly EntriPendukung[] = Array.isArray(daftar) ? daftar.slice(0, MAKS_PENDUKUNG_ZOMBI) : [];
  return teratas.map((entri) => ({ nama: String(entri?.nama ?? ''), av: entri?.av ?? '' }));
}

export function buatPendukungZombi(
  ctx: Pick<KonteksAksiZombi, 'scene' | 'S' | 'camera' | 'kualitas' | 'fx'>,
): PendukungZombi {
  const mahkota = buatInstans(ctx.scene, geometriMahkota(), bahanWarnaVerteks({ name: 'mahkota' }), 2);
  const semuaPin = { lapar: buatPin('lapar'), kebun: buatPin('kebun') };
  const pinTampak: LabelPendukung[] = [];
  // Minus infinity lets the first cheer through even while `jam` is still 0.
  const sorakTerakhir = { lapar: -Infinity, kebun: -Infinity };
  let bermahkota = 0;
  let jam = 0;

  const panggung: PanggungPendukung = {
    sembur: buatSemburan(ctx, { jatahFrame: 24 }),
    bayangan: ctx.kualitas !== 'rendah',
    pin(tim, urutan, { nama, av }) {
      const pin = semuaPin[tim][urutan];
      pin.nama = nama;
      pin.av = av;
      pinTampak.push(pin);
      return pin;
    },
    mahkotai(pemakai, i, y, z, besar) {
      mahkota.taruh(bermahkota, 0, y, z, 0, 0, 0, besar);
      // The count goes up only here, so that placing and attaching use the same index. The mesh
      // has room for two, one leader a team.
      tempelInstans(mahkota, bermahkota++, pemakai, i);
    },
  };
  const barisan = { lapar: buatBarisanLapar(ctx, panggung), kebun: buatBarisanKebun(ctx, panggung) };

  return {
    setTim(daftar) {
      for (const tim of DAFTAR_TIM_ZOMBI) barisan[tim].isi(rapikan(daftar[tim]));
    },
    update(dt, t) {
      jam += dt;
      panggung.sembur.awalFrame();
      // Must come before the rows update, as they push pins and count crowns while they draw.
      // Lapar goes first, which puts its pins first in the list.
      pinTampak.length = bermahkota = 0;
      barisan.lapar.update(dt, t);
      barisan.kebun.update(dt, t);
      mahkota.selesai(bermahkota);
    },
    sorak(tim) {
      if (jam - sorakTerakhir[tim] < JEDA_SORAK) return;
      sorakTerakhir[tim] = jam;
      barisan[tim].sorak();
    },
    label: () => pinTampak,
    bersih() {
      mahkota.buang();
      for (const tim of DAFTAR_TIM_ZOMBI) barisan[tim].bersih();
    },
  };
}
