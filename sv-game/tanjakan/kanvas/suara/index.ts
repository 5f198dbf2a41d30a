/*
 * Plays a canvas view's cues, engine, tune and ambience on one audio context, which is set up by
 * the first call that needs it. A cue goes from `bunyi` through a choice by name to `mainkan`,
 * which checks that its bus is audible, looks for a recording or a synthesized substitute, and
 * then asks for a free voice. The methods share the bus levels, the graph and the wishes for tune
 * and end layer. Recordings load in the background, so the loops must be asked for again until
 * they play, while a cue that comes too early is not made up for later.
 */
import { ambilMilik } from '../../../shared/bersih/saring';
import { createSuara, type MesinSuara, type OpsiBunyi } from '../../../shared/suara/mesin';
import { bangunkan, buatMeja, busTerdengar, type LevelBus } from '../../../shared/suara/pemutar/meja';
import { buatPenjaga } from '../../../shared/suara/pemutar/penjaga';
import { cobaAudio, lamaSekali, type OpsiSekali, putarSekali, tundaSekali } from '../../../shared/suara/pemutar/sumber';
import { cleanSetelanSuara, type SetelanSuara } from '../../../shared/suara/setelan';
import { PERAN_25 } from '../../../shared/tanjakan/kanvas-25d';
import { AUDIO } from '../../../shared/tanjakan/seni-25d';
import { bufferAudio, bufferSiap } from '../aset';
import type { KonteksMikser } from './konteks';
import { buatMesinMikser } from './mesin';
import { buatMusikMikser, buatSuasanaMikser } from './musik';
import {
  BUS_MIKSER,
  CUE_LEWAT_BATAS,
  DURASI_CUE_PANJANG,
  GAIN_SINTESIS,
  JEDA_CUE,
  JEDA_CUE_BIASA,
  LAMA_SINTESIS,
  MAKS_CUE_SAMA,
  MAKS_SUARA_SERENTAK,
  SINTESIS_CUE,
} from './tabel';

export interface OpsiIsyarat extends OpsiBunyi, OpsiSekali {
  /** Plays the recording backwards. */
  balik?: boolean;
  /** Heard even when all voices are taken. */
  penting?: boolean;
}

type Hitungan = Record<string, number>;

export interface StatusMikser {
  jalan: boolean;
  paksaSintesis: boolean;
  berkasSiap: number;
  berkasTotal: number;
  musik: 'berkas+akhir' | 'berkas' | 'sintesis' | 'muat' | 'siap' | 'gagal' | 'mati';
  mesin: 'berkas' | 'sintesis' | 'mati';
  /** Starts by cue: all of them, from a file, and by the synthesizer. */
  putar: Hitungan;
  putarBerkas: Hitungan;
  /**
   * A name played through `sintesis` is counted here alone, not in `putar`.
   */
  putarSintesis: Hitungan;
}

export interface MikserSuara extends Pick<MesinSuara, 'sumber' | 'atur' | 'musik' | 'gemuruh' | 'diam' | 'volume'> {
  siap(): void;
  /** Plays a cue, one of the core's events, or else the synthesizer's sound of that name. True when something started. */
  bunyi(nama: string, opsi?: OpsiIsyarat): boolean;
  sintesis(nama: string, opsi?: OpsiBunyi): boolean;
  /** Every frame: level 0 to 1, more gas, tyres that slip, and the slope from -1 to 1. */
  mesin(level?: number, dorong?: boolean, selip?: boolean, miring?: number): void;
  /** The layer that joins the tune, on a bar line, for a round's last seconds. */
  musikAkhir(on: boolean): void;
  /** The ambience's loop, asked for until it plays; none stops it. */
  suasana(isyarat?: string | null): void;
  hujan(level: number): void;
  /** Recordings take the place of the sirens, whatever vehicles there are. */
  kendaraan(jumlah?: unknown): void;
  status(): StatusMikser;
  readonly ctx: AudioContext | null;
}

const TANPA_KENDARAAN = Object.freeze({});

function tambah(hitungan: Hitungan, nama: string) {
  hitungan[nama] = (hitungan[nama] ?? 0) + 1;
}

/**
 * The samples are copied before they are turned round: `getChannelData` gives the buffer's own
 * data, and `reverse` works in place.
 */
function balikkan(ctx: AudioContext, asli: AudioBuffer): AudioBuffer {
  const hasil = ctx.createBuffer(asli.numberOfChannels, asli.length, asli.sampleRate);
  for (let i = 0; i < asli.numberOfChannels; i++) hasil.copyToChannel(asli.getChannelData(i).slice().reverse(), i);
  return hasil;
}

/** The sound of a canvas view: recordings where they are decoded, the synthesizer where they are not. */
export function buatMikserSuara(): MikserSuara {
  const synth = createSuara({ keluaran: GAIN_SINTESIS });
  const paksaSintesis = new URLSearchParams(globalThis.location?.search).get('suaraberkas') === '0';
  const penjaga = buatPenjaga(MAKS_SUARA_SERENTAK);
  // Cues whose load was asked for here, so that calls in each frame ask only once, even after a
  // load that failed.
  const diminta = new Set<string>();
  // By recording, not by cue: the streamer may put another file in a cue's place.
  const terbalik = new WeakMap<AudioBuffer, AudioBuffer>();
  const [putar, putarBerkas, putarSintesis]: Hitungan[] = [{}, {}, {}];
  let volume = cleanSetelanSuara(null);
  let grafik: ReturnType<typeof rakit> | null = null;
  let sudahPramuat = false;
  let mauMusik = false;
  // Kept outside the graph, so that an end layer asked for before the tune plays can still join
  // it.
  let mauAkhir = false;

  const level = (): LevelBus => volume as Omit<SetelanSuara, 'ganti'>;
  const musikBoleh = () => busTerdengar(level(), 'musik');

  function buffer(isyarat: string): AudioBuffer | null {
    if (!grafik || paksaSintesis || !AUDIO[isyarat]) return null;
    const rekaman = bufferSiap(grafik.ctx, isyarat);
    if (!rekaman && !diminta.has(isyarat)) {
      diminta.add(isyarat);
      void bufferAudio(grafik.ctx, isyarat);
    }
    return rekaman;
  }

  function rakit(ctx: AudioContext) {
    const meja = buatMeja(ctx, { bus: BUS_MIKSER });
    // The levels may have been set before there was a context; without this they would not count
    // until the next `atur`.
    meja.atur(level());
    const k: KonteksMikser = { ctx, bus: meja.bus, synth, paksaSintesis, buffer, musikBoleh };
    return { ctx, meja, mesin: buatMesinMikser(k), musik: buatMusikMikser(k), suasana: buatSuasanaMikser(k) };
  }

  // The context is the synthesizer's own, so both kinds of sound run on one clock. Without a
  // context there is no graph.
  function nyalakan() {
    const ctx = synth.siap();
    return ctx && rakit(ctx);
  }

  // Builds the graph once; while that yields nothing, each further call tries again.
  function mulai() {
    grafik ??= cobaAudio(nyalakan);
    return grafik;
  }

  // To be called after `mulai`: without a graph `buffer` loads nothing, and the flag would be
  // spent. The loops of tune and ambience are left until they are asked for.
  function pramuat() {
    if (sudahPramuat) return;
    sudahPramuat = true;
    for (const [isyarat, { grup }] of Object.entries(AUDIO))
      if (grup !== 'musik' && grup !== 'suasana') buffer(isyarat);
  }

  // If turning round yields nothing, the recording is stored as its own reverse: it then plays
  // forwards, and no second try is made.
  function versiBalik(ctx: AudioContext, asli: AudioBuffer): AudioBuffer {
    const hasil = terbalik.get(asli) ?? cobaAudio(() => balikkan(ctx, asli)) ?? asli;
    terbalik.set(asli, hasil);
    return hasil;
  }

  // The cue must have an entry in `AUDIO`, since its group is read without a check. False means
  // that nothing was started: no context, a silent bus, no free voice, or neither recording nor
  // substitute.
  function mainkan(isyarat: string, opsi: OpsiIsyarat): boolean {
    const siap = mulai();
    if (!siap) return false;
    pramuat();
    const { ctx, meja } = siap;
    const bus = BUS_MIKSER.find((nama) => nama === AUDIO[isyarat].grup) ?? 'utama';
    // This comes before the voice check, so that a cue on a silent bus takes no voice and is not
    // counted.
    if (!busTerdengar(level(), bus)) return false;
    bangunkan(ctx);

    const rekaman = buffer(isyarat);
    const cadangan = ambilMilik(SINTESIS_CUE, isyarat);
    const lama = rekaman ? lamaSekali(rekaman, opsi) : LAMA_SINTESIS;
    // The wait before a delayed cue counts towards its voice: a substitute delayed by 3 s is
    // entered with 3.6 s. A recording over 1.5 s may sound once at a time, others twice. The
    // caller's `penting` lifts that stricter limit to two; a place in `CUE_LEWAT_BATAS` does not.
    const boleh = penjaga.izinkan(isyarat, ctx.currentTime, {
      jeda: JEDA_CUE[isyarat] ?? JEDA_CUE_BIASA,
      lama: rekaman || cadangan ? tundaSekali(opsi) + lama : 0,
      penting: opsi.penting || CUE_LEWAT_BATAS.has(isyarat),
      sekunci: rekaman && rekaman.duration > DURASI_CUE_PANJANG && !opsi.penting ? 1 : MAKS_CUE_SAMA,
    });
    if (!boleh) return false;
    tambah(putar, isyarat);
    if (rekaman) putarSekali(meja.bus[bus], opsi.balik ? versiBalik(ctx, rekaman) : rekaman, opsi);
    else if (cadangan) synth.bunyi(cadangan[0], { ...cadangan[1], grup: bus, tunda: Math.max(0, opsi.tunda || 0) });
    else return false;
    tambah(rekaman ? putarBerkas : putarSintesis, isyarat);
    return true;
  }

  // Goes past the voice limit and the bus check. True says only that there is a graph, not that
  // the synthesizer made a sound.
  function sintesis(nama: string, opsi?: OpsiBunyi): boolean {
    if (!mulai()) return false;
    tambah(putarSintesis, nama);
    cobaAudio(() => synth.bunyi(nama, opsi));
    return true;
  }

  // A kind whose role has a recorded `tiba` cue sounds that, at full strength from T 3 and at 0.85
  // below it. Other kinds get the synthesizer's impact, and a missing kind gets nothing.
  function benturan({ kind, T = 1 }: OpsiIsyarat): boolean {
    if (!kind) return false;
    const tiba = ambilMilik(PERAN_25, kind)?.tiba;
    return tiba && AUDIO[tiba] ? mainkan(tiba, { kuat: T >= 3 ? 1 : 0.85 }) : sintesis('benturan', { T });
  }

  // A cue's own name comes first; the event names are looked at only when `AUDIO` has no such
  // entry.
  function pilihBunyi(nama: string, opsi: OpsiIsyarat): boolean {
    if (AUDIO[nama]) return mainkan(nama, opsi);
    switch (nama) {
      case 'hitung':
        return mainkan('tnDetak', { kuat: 0.85 });
      case 'detik':
        return mainkan('tnDetak', { kuat: opsi.akhir ? 1 : 0.8 });
      case 'gas':
        return mainkan('tnWus', opsi);
      case 'jebol':
        return mainkan('tnJebol', opsi);
      case 'pemenang':
      case 'sorak':
        // Only the delay is passed on; strength, pitch and the caller's other options are dropped.
        return mainkan('tnSorak', { tunda: opsi.tunda });
      // The views sound these themselves, at the moment when they show them.
      case 'menang':
      case 'kalah':
      case 'naikLv':
        return false;
      case 'benturan':
        return benturan(opsi);
      default:
        return sintesis(nama, opsi);
    }
  }

  return {
    siap() {
      const siap = mulai();
      if (!siap) return;
      bangunkan(siap.ctx);
      pramuat();
    },
    sumber: synth.sumber,
    // The new levels must be stored before `level` and `musikBoleh` read them. A silent music bus
    // stops the tune here; it comes back with a `musik(true)` after the bus is audible again.
    atur(setelan) {
      synth.atur(setelan);
      volume = cleanSetelanSuara(setelan);
      grafik?.meja.atur(level());
      if (!musikBoleh()) grafik?.musik.hentikan();
    },
    bunyi: (nama, opsi = {}) => cobaAudio(() => pilihBunyi(nama, opsi)) ?? false,
    sintesis,
    mesin(laju = 0, dorong = false, selip = false, miring = 0) {
      const siap = mulai();
      if (siap?.ctx.state === 'running' && volume.utama > 0) siap.mesin.perbarui(laju, dorong, selip, miring);
    },
    // Meant to be repeated, as a first call may only set off the load. The stored wish for the end
    // layer goes along each time.
    musik(on, intensitas = 1) {
      mauMusik = on;
      const musik = mulai()?.musik;
      if (on && musikBoleh()) musik?.mainkan(intensitas, mauAkhir);
      else musik?.hentikan();
    },
    musikAkhir(on) {
      mauAkhir = on;
      grafik?.musik.lapisAkhir(on);
    },
    // Does not build the graph itself, so it has no effect until another call has done so.
    suasana: (isyarat) => grafik?.suasana.mainkan(isyarat),
    gemuruh: synth.gemuruh,
    hujan: synth.hujanLatar,
    kendaraan: () => synth.kendaraan(TANPA_KENDARAAN),
    // The graph and the stored wishes stay, so later calls of `mesin` and `musik` bring the sound
    // back.
    diam() {
      grafik?.mesin.diam();
      grafik?.musik.hentikan();
      grafik?.suasana.hentikan(0.3);
      synth.diam();
    },
    status: () => ({
      jalan: grafik?.ctx.state === 'running',
      paksaSintesis,
      berkasSiap: Object.keys(AUDIO).filter((isyarat) => bufferSiap(grafik?.ctx ?? null, isyarat)).length,
      berkasTotal: Object.keys(AUDIO).length,
      musik: grafik?.musik.status(mauMusik) ?? (mauMusik ? 'muat' : 'mati'),
      mesin: grafik?.mesin.status() ?? 'mati',
      putar: { ...putar },
      putarBerkas: { ...putarBerkas },
      putarSintesis: { ...putarSintesis },
    }),
    // A getter, because `atur` puts a new object in the variable; a plain property would keep the
    // first one.
    get volume() {
      return volume;
    },
    get ctx() {
      return grafik?.ctx ?? null;
    },
  };
}
