import { campur, halusSatu } from '../../../runtime/kanvas/easing';
import { jepit } from '../../../shared/bersih/saring';
import type { TitikGambar } from '../../jalur';
import { kakiDiPojok, TEPI_POJOK } from './tempat';

/** The most that a spectator moves in a sixtieth of a second. */
const LAJU_PENONTON = 40;
/** A place that moves further than this at once is hopped to. */
const JARAK_LOMPAT = 22;
const [LAMA_LOMPAT, TINGGI_LOMPAT] = [0.3, 16];
/** Who was away for so many seconds does not come from where he last stood. */
const LAMA_INGAT = 0.5;

interface Gerak extends TitikGambar {
  asal: TitikGambar;
  tujuan: TitikGambar;
  /** The share of the hop that is done. */
  maju: number;
  /** Seconds since he was last moved. */
  diam: number;
}

function gerakBaru({ x, y }: TitikGambar): Gerak {
  return { x, y, asal: { x, y }, tujuan: { x, y }, maju: 1, diam: 0 };
}

function bidik(gerak: Gerak, { x, y }: TitikGambar, dt: number) {
  if (Math.hypot(x - gerak.tujuan.x, y - gerak.tujuan.y) > JARAK_LOMPAT) {
    gerak.asal.x = gerak.x;
    gerak.asal.y = gerak.y;
    gerak.maju = 0;
  }
  gerak.tujuan.x = x;
  gerak.tujuan.y = y;
  gerak.maju = Math.min(1, gerak.maju + dt / LAMA_LOMPAT);
  gerak.diam = 0;
}

function langkahkan(gerak: Gerak, dt: number) {
  const { asal, tujuan, maju } = gerak;
  const dx = campur(asal.x, tujuan.x, halusSatu(maju)) - gerak.x;
  const dy = campur(asal.y, tujuan.y, halusSatu(maju)) - TINGGI_LOMPAT * Math.sin(Math.PI * maju) - gerak.y;
  const bagian = Math.min(1, (LAJU_PENONTON * jepit(60 * dt, 1, 2) - 2) / Math.hypot(dx, dy));
  const dariKanan = gerak.x >= TEPI_POJOK.x;
  gerak.x += dx * bagian;
  gerak.y += dy * bagian;
  if (!kakiDiPojok(gerak.x, gerak.y)) return;
  if (dariKanan) gerak.x = TEPI_POJOK.x;
  else gerak.y = TEPI_POJOK.y;
}

/** Lets figures follow their places in hops, and round the forbidden corner. */
export function buatPenggerak<Kunci>() {
  const semua = new Map<Kunci, Gerak>();
  let selang = 0;

  function tuakan(gerak: Gerak, kunci: Kunci) {
    gerak.diam += selang;
    if (gerak.diam > LAMA_INGAT) semua.delete(kunci);
  }

  return {
    /** Begins a frame. */
    lewatkan(dt: number) {
      selang = dt;
      semua.forEach(tuakan);
    },
    /** Takes the figure's place in `titik`, and leaves there where it is shown. */
    ikuti(kunci: Kunci, titik: TitikGambar) {
      const gerak = semua.get(kunci);
      if (!gerak) {
        semua.set(kunci, gerakBaru(titik));
        return;
      }
      bidik(gerak, titik, selang);
      langkahkan(gerak, selang);
      titik.x = gerak.x;
      titik.y = gerak.y;
    },
    reset: () => semua.clear(),
  };
}
