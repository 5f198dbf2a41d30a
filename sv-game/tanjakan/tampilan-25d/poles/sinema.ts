// The large vehicles' cinemas: one runs for each team, and its pusher is held back until the giant hits.
import { antrekanGift, lebihDariSemua } from '../../../runtime/terbesar';
import { KENDARAAN_TINGKAT } from '../../../shared/tanjakan/kendaraan';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import { ADEGAN_25, letakElemen } from '../../kanvas';
import type { PerTim } from '../../tipe';
import type { AktorGambar } from '../klasik/pendorong/aktor';
import { catatTerbatas, type KonteksPoles } from './konteks';

export interface EntriSinema {
  km: string;
  nama: string;
  av: string;
  n: number;
  tim: Tim;
  /** World metres. */
  meter: number;
  /** When it was asked for, on the clock, s. */
  diminta: number;
  /** Length, and the clock at its start, s. The impact is at half of it. */
  dur: number;
  mulai: number;
  ditabrak: boolean;
  /** A pusher waits for it. */
  dipasang: boolean;
}

/** By tier, s. */
const LAMA_SINEMA = [0, 0, 0, 0, 0, 3.2, 3.5, 3.8, 4.1, 4.4];
const MAKS_ANTRE_SINEMA = 3;
/** So long after its time a pusher goes ahead without its cinema, s. */
const TAHAN_MAKS = 10;
const JEDA_SUARA_MS = 450;
/** A frame that is later than this comes after a pause, s. */
const TERHENTI_MIN = 1;

const BELUM = Number.NEGATIVE_INFINITY;

const meterSinema = ({ meter }: EntriSinema) => meter;

export const meterKendaraan = (koin: number, n: number, skala: number): number => Math.round(koin * 10 * n * skala);

function ambil(peta: Map<string, number>, kunci: string): number {
  const n = peta.get(kunci) ?? 0;
  peta.delete(kunci);
  return n;
}

export type Sinema = ReturnType<typeof buatSinema>;

export function buatSinema(k: Pick<KonteksPoles, 'G' | 'S' | 'aktif' | 'bunyi' | 'kini'>, sinematik: () => boolean) {
  const { G, S, bunyi, kini } = k;
  /** The first of a team is running. */
  const antre: PerTim<EntriSinema[]> = { maju: [], mundur: [] };
  /** By sender and vehicle, how many gifts have their cinema and need no card, and how many found no room for one. */
  const tanda = new Map<string, number>();
  const lewat = new Map<string, number>();
  const milikAktor = new WeakMap<AktorGambar, EntriSinema | undefined>();
  let digambar = 0;

  function mulaiSinema(entri: EntriSinema) {
    entri.mulai = kini();
    // The biggest gifts' scene: the flood of small ones, which takes all voices, must not silence it.
    bunyi('tnSinema', { penting: true });
    setTimeout(() => bunyi(KENDARAAN_TINGKAT[entri.km].suara, { penting: true }), JEDA_SUARA_MS);
  }

  function ajukanSinema(km: string, nama: string, av: string, n = 1, koin = 0): boolean {
    const kendaraan = KENDARAAN_TINGKAT[km];
    if (!kendaraan?.sinema || !sinematik() || !letakElemen('besar').on) return false;
    const tim = kendaraan.golongan;
    const meter = meterKendaraan(koin > 0 ? koin : kendaraan.koin, n, G.skala());
    const menunggu = antre[tim].slice(1);
    const semua = menunggu.reduce((jumlah, satu) => jumlah + satu.meter, 0);
    // Small ones must not take the biggest one's cinema.
    const muat = menunggu.length < MAKS_ANTRE_SINEMA || lebihDariSemua(meter, semua);
    const catatan = muat ? tanda : lewat;
    const kunci = `${nama}|${km}`;
    catatTerbatas(catatan, kunci, (catatan.get(kunci) ?? 0) + n);
    if (!muat) return false;
    const dur = LAMA_SINEMA[kendaraan.tingkat - 1];
    const entri = { km, nama, av, n, tim, meter, diminta: kini(), dur, mulai: 0, ditabrak: false, dipasang: false };
    antrekanGift(menunggu, entri, meterSinema, ({ diminta }) => kini() - diminta);
    antre[tim].splice(1, menunggu.length, ...menunggu);
    if (antre[tim].length === 1) mulaiSinema(entri);
    return true;
  }

  function cariUntuk({ kind, nama }: AktorGambar) {
    const entri = [...antre.maju, ...antre.mundur].find((s) => !s.dipasang && s.km === kind && s.nama === (nama ?? ''));
    if (entri) entri.dipasang = true;
    return entri;
  }

  return {
    ajukanSinema,
    antre: antre as PerTim<readonly EntriSinema[]>,
    belumDitabrak: () => [...antre.maju, ...antre.mundur].filter(({ ditabrak }) => !ditabrak),
    /** The result, the start countdown and an announcement have the screen to themselves. */
    berjalan: () => S.fase === 'main' && ADEGAN_25.jurus === null && antre.maju.length + antre.mundur.length > 0,
    perbarui(dt: number) {
      // Behind another app the page draws nothing, and nobody has seen how far a cinema came meanwhile.
      const terhenti = kini() - digambar - dt;
      digambar = kini();
      for (const tim of DAFTAR_TIM) {
        const daftar = antre[tim];
        if (!daftar.length) continue;
        if (terhenti > TERHENTI_MIN) daftar[0].mulai = Math.min(digambar, daftar[0].mulai + terhenti);
        if (S.fase !== 'main') {
          daftar[0].mulai += dt;
          continue;
        }
        // What a special move's announcement has covered before its impact begins anew.
        if (ADEGAN_25.jurus !== null && !daftar[0].ditabrak) {
          daftar[0].mulai = BELUM;
          continue;
        }
        if (daftar[0].mulai === BELUM) mulaiSinema(daftar[0]);
        const t = kini() - daftar[0].mulai;
        if (t >= daftar[0].dur / 2) daftar[0].ditabrak = true;
        if (t < daftar[0].dur) continue;
        daftar.shift();
        if (daftar.length) mulaiSinema(daftar[0]);
      }
    },
    tahanTiba(a: AktorGambar): boolean {
      const boleh = k.aktif() && a.t <= a.tunda + TAHAN_MAKS;
      if (boleh && !milikAktor.has(a)) milikAktor.set(a, cariUntuk(a));
      a.tahan = boleh && milikAktor.get(a)?.ditabrak === false;
      return a.tahan;
    },
    /** How many gifts of a sender have a cinema, or found no room for one. Each is told once. */
    ambilTanda: (nama: string, km: string): number => ambil(tanda, `${nama}|${km}`),
    ambilLewat: (nama: string, km: string): number => ambil(lewat, `${nama}|${km}`),
    bersihkan() {
      for (const tim of DAFTAR_TIM) for (const entri of antre[tim].splice(0)) entri.ditabrak = true;
    },
  };
}
