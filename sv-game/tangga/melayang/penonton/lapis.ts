/*
 * Connects the game's state to the placement of spectators and to their drawing. Each drawing
 * gathers one scene object, has the squad place everybody in it, publishes the result in the
 * shared state and then paints. Ticks only add up time, which the next drawing uses up.
 */
import type { PerSisi } from '../../../shared/tangga/sisi';
import type { TitikGambar } from '../../jalur';
import { garisFokus, ruangAtas, titikBadanLayar, titikKakiLayar } from '../../kamera/layar';
import { dasarTangga, puncakTangga, keadaanTangga as S } from '../../keadaan';
import type { Ctx } from '../../seni/kanvas';
import { kendaraanNaik } from '../aksi/lacak';
import { gambarLencanaJejak } from '../batu/lencana';
import { titikBatuLayar } from '../batu/letak';
import { keadaanMelayang } from '../keadaan';
import { presetKualitasM } from '../kualitas';
import { gambarRegu, gambarTali } from './gambar';
import { kotakHindar } from './hindar';
import { Y_BATAS_ATAS } from './tempat';
import type { MasukanRegu, PendukungTim, ReguPenonton } from './tipe';

export interface LapisPenonton {
  /** Tells of a tick, so that the spectators keep their pace at any frame rate. */
  lewatkan(dt: number): void;
  /** Places the spectators and draws them with their ropes, over the trail badges. */
  gambar(ctx: Ctx, t: number, guncang: Readonly<TitikGambar>): void;
}

export function buatLapisPenonton(regu: ReguPenonton, pendukung: () => PerSisi<PendukungTim>): LapisPenonton {
  const goncangan = { x: 0, y: 0 };
  const batu = { x: 0, y: 0 };

  // The coordinates are read before anything is written, so the same point may serve as input and
  // output.
  function ikutGuncang({ x, y }: Readonly<TitikGambar>, keluar: TitikGambar): TitikGambar {
    keluar.x = x + goncangan.x;
    keluar.y = y + goncangan.y;
    return keluar;
  }

  const adegan: MasukanRegu = {
    ...{ dt: 0, p: 0, host: { x: 0, y: 0 }, laju: 0, z: 1, fokusY: 0, atas: 0, nMin: 0, nMax: 0 },
    ...{ tim: { naik: { tampil: [], lebih: 0 }, turun: { tampil: [], lebih: 0 } }, hindar: [], kendaraan: {} },
    // Returns the same point object each time: a caller must use or copy it before asking for
    // another stone. A stone without a place gives a falsy result instead.
    titikBatu: (n) => titikBatuLayar(n, S.now, batu) && ikutGuncang(batu, batu),
  };

  // The shake has to be stored first, because the host's point and later the stones are shifted by
  // it.
  function bacaAdegan(guncang: Readonly<TitikGambar>) {
    goncangan.x = guncang.x;
    goncangan.y = guncang.y;
    ikutGuncang(titikKakiLayar(), adegan.host);
    adegan.p = S.pos;
    adegan.laju = Math.abs(S.netHalus);
    adegan.z = S.zoom;
    adegan.fokusY = garisFokus();
    adegan.atas = Y_BATAS_ATAS + ruangAtas();
    adegan.nMin = dasarTangga();
    adegan.nMax = puncakTangga();
    adegan.tim = pendukung();
    adegan.hindar = kotakHindar();
    adegan.kendaraan.naik = kendaraanNaik();
  }

  return {
    lewatkan(dt) {
      // Two ticks of 1/60 before one drawing give the squad a single step of 1/30.
      adegan.dt += dt;
    },
    gambar(ctx, t, guncang) {
      bacaAdegan(guncang);
      const hasil = regu.update(adegan);
      keadaanMelayang.reguM = hasil;
      adegan.dt = 0;
      // Placement has already run by now, so positions and time stay current while nothing is
      // painted.
      if (S.rayakan > 0) return;
      const { tali, namaMaks } = presetKualitasM();
      gambarLencanaJejak(ctx, t, adegan.hindar, hasil.penonton, adegan.host);
      // Ropes come before the figures, which therefore cover the rope ends.
      gambarTali(ctx, hasil, t, titikBadanLayar(), tali);
      gambarRegu(ctx, hasil, t, adegan.host, namaMaks);
    },
  };
}
