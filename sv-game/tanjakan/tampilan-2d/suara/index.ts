/*
 * Plays the 2D view's own cues and passes other names to a shared mixer, behind one object shaped
 * like that mixer. The player, the backdrop and the engine are built together on the mixer's audio
 * context, at the first call that needs them. Until then settings, duck reasons and the wish for
 * music are kept in plain variables, which the parts read later. The two per-frame calls,
 * `keadaan` and `mesin`, update sound only while that context is running.
 */
import { ambilMilik, jepit } from '../../../shared/bersih/saring';
import { cobaAudio, type OpsiSekali } from '../../../shared/suara/pemutar/sumber';
import { cleanSetelanSuara } from '../../../shared/suara/setelan';
import { SUARA_AKSI_T2, TABEL_SUARA_2D } from '../../../shared/tanjakan/suara-2d';
import { buatMikserSuara, type MikserSuara, type StatusMikser } from '../../kanvas/suara';
import type { KeadaanSuara2d, KelompokMusik } from './kelompok-musik';
import { buatLatar2d } from './latar';
import { buatMesin2d } from './mesin';
import { buatPemutar2d } from './pemutar';
import { BOBOT_BENTURAN, PERISTIWA_T2, SUARA_PENONTON_T2, VOLUME_T2_BAWAAN, type VolumeT2 } from './tabel';

export type { KeadaanSuara2d };

interface StatusT2 {
  siap: number;
  total: number;
  musik: string | null;
  kelompok: KelompokMusik | null;
  suasana: string | null;
  duck: number;
  putar: Record<string, number>;
}

/** Every play tells whether something started. */
export interface LapisSuara2d extends Omit<MikserSuara, 'sintesis' | 'mesin' | 'status' | 'volume'> {
  /** A tiered vehicle's arrival, or its signature. */
  aksi(kind: string, jenis?: 'tiba' | 'khas', kuat?: number, tunda?: number): boolean;
  /** An impact of strength 1 to 5. */
  benturan(tingkat?: number): boolean;
  /** `besar`, `kecil`, `huu` or `tepuk`. */
  penonton(jenis: string): boolean;
  suspensi(kuat?: number): boolean;
  /** Every frame. */
  keadaan(keadaan: KeadaanSuara2d, dt?: number): void;
  /** Every frame: speed 0 to 1, the pedal, tyres that slip, and the load from -1 to 1. */
  mesin(laju?: number, gas?: boolean, selip?: boolean, beban?: number): void;
  /** Music and ambience are quieter while any reason is set. */
  duck(alasan: string, on: boolean): void;
  /** Asking loads every cue. */
  status(): StatusMikser & { t2: StatusT2 };
  readonly volume: VolumeT2;
}

/**
 * The factor on music and ambience while at least one reason to duck is set.
 */
const GAIN_DUCK = 0.28;
/**
 * Fills the mixer's methods that have no work here: music and ambience follow the state given to
 * `keadaan` instead.
 */
const abaikan = () => {};

/** The 2D view's own recordings, on the audio context of a mixer that plays every other name. */
export function buatLapisSuara2d(): LapisSuara2d {
  const mikser = buatMikserSuara();
  // Reasons may overlap, and the music comes back up when the last one goes. Setting the same
  // reason twice still takes one removal.
  const alasanDuck = new Set<string>();
  let volume: VolumeT2 = VOLUME_T2_BAWAAN;
  let grafik: ReturnType<typeof rakit> = null;
  let mauMusik = true;
  let nomorBenturan = 0;

  const duck = () => (alasanDuck.size ? GAIN_DUCK : 1);

  // The mixer is readied first because its context is read right after. The player gets `volume`
  // through a function, since `atur` replaces the whole object.
  function rakit() {
    mikser.siap();
    if (!mikser.ctx) return null;
    const pemutar = buatPemutar2d(mikser.ctx, () => volume);
    return { pemutar, latar: buatLatar2d(pemutar, duck), mesin: buatMesin2d(pemutar) };
  }

  function mulai() {
    // A null result is not kept as final: the next call tries again. Once built, the same graph
    // serves every later call.
    grafik ??= cobaAudio(rakit);
    return grafik;
  }

  // Only looks, and never builds the graph.
  const berjalan = () => grafik?.pemutar.ctx.state === 'running';
  const mainkan = (k: string, opsi?: OpsiSekali) => mulai()?.pemutar.mainkanSuara(k, opsi) ?? false;

  function statusT2(): StatusT2 {
    const semua = Object.keys(TABEL_SUARA_2D);
    return {
      siap: semua.filter((k) => grafik?.pemutar.buffer(k)).length,
      total: semua.length,
      ...(grafik?.latar.status() ?? { musik: null, kelompok: null, suasana: null }),
      duck: duck(),
      putar: { ...grafik?.pemutar.putar },
    };
  }

  return {
    siap() {
      mikser.siap();
      mulai();
    },
    sumber: mikser.sumber,
    atur(setelan) {
      // The mixer also tells the registry of the streamer's own files.
      mikser.atur(setelan);
      // Defaults go in first, so a setting that is absent after cleaning falls back to its
      // default. With no graph yet, the value waits here for the player.
      volume = { ...VOLUME_T2_BAWAAN, ...cleanSetelanSuara(setelan) };
      grafik?.pemutar.meja.atur(volume);
    },
    // The order decides who answers: an own cue, then an event made of several cues, then the
    // mixer. A known event never falls through to the mixer, even if none of its cues start.
    bunyi(nama, opsi) {
      const k = nama === 'tnDetak' ? 't2TembokDetak' : nama;
      if (TABEL_SUARA_2D[k]) return mainkan(k, opsi);
      const peristiwa = ambilMilik(PERISTIWA_T2, nama);
      // `map` runs before `includes` so that every cue of the event is started; `some` would stop
      // at the first success.
      return peristiwa ? peristiwa.map((satu) => mainkan(satu.k, satu)).includes(true) : mikser.bunyi(nama, opsi);
    },
    aksi(kind, jenis = 'tiba', kuat = 1, tunda = 0) {
      const kata = ambilMilik<string>(SUARA_AKSI_T2, kind);
      return kata !== undefined && mainkan(`t2Aksi${kata}${jenis === 'khas' ? 'Khas' : 'Tiba'}`, { kuat, tunda });
    },
    benturan(tingkat = 1) {
      // Strength 3.7 is cut to 3 and takes index 2. Zero, NaN and negative values end at the first
      // weight, and values that are too high at the last.
      const bobot = BOBOT_BENTURAN[jepit((Math.trunc(tingkat) || 0) - 1, 0, BOBOT_BENTURAN.length - 1)];
      // Successive impacts alternate between recordings a and b. The counter moves on even when
      // nothing could be played.
      return mainkan(`t2Benturan${bobot}${nomorBenturan++ % 2 ? 'b' : 'a'}`);
    },
    penonton(jenis) {
      const k = ambilMilik(SUARA_PENONTON_T2, jenis);
      return k !== undefined && mainkan(k);
    },
    // Even a faint movement stays audible: strength 0.5 plays at 0.7, and anything from 1 up at 1.
    suspensi: (kuat = 1) => mainkan('t2MesinSuspensi', { kuat: Math.min(1, 0.4 + 0.6 * kuat) }),
    keadaan(keadaan, dt = 1 / 60) {
      if (berjalan()) grafik?.latar.perbarui(keadaan, dt, mauMusik);
    },
    mesin(laju = 0, gas = false, selip = false, beban = 0) {
      // May build the graph itself, which `keadaan` does not, and tries again on each call until
      // that succeeds.
      if (mulai() && berjalan()) grafik?.mesin.perbarui(laju, gas, selip, beban);
    },
    musik(on) {
      mauMusik = on;
    },
    duck(alasan, on) {
      const lalu = duck();
      if (on) alasanDuck.add(alasan);
      else alasanDuck.delete(alasan);
      // A second reason, or the removal of one of two, leaves the factor as it was and starts no
      // new fade.
      if (duck() !== lalu) grafik?.latar.ikutDuck();
    },
    musikAkhir: abaikan,
    suasana: abaikan,
    gemuruh: abaikan,
    hujan: mikser.hujan,
    kendaraan: mikser.kendaraan,
    diam() {
      // Ends the loops but keeps `mauMusik` and the duck reasons, so a later `keadaan` or `mesin`
      // call starts sound again.
      grafik?.latar.diam();
      grafik?.mesin.diam();
      mikser.diam();
    },
    status: () => ({ ...mikser.status(), t2: statusT2() }),
    get ctx() {
      return grafik?.pemutar.ctx ?? null;
    },
    get volume() {
      return volume;
    },
  };
}
