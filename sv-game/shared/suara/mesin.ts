import { ambilMilik } from '../bersih/saring';
import { ambilBufferSuara, aturAsalSuara, daftarkanKonteksAudio, setGantiSuara } from './berkas';
import { buatDengung, type Dengung } from './dengung';
import { buatGrafik, type GrafikSuara } from './grafik';
import { DAFTAR_SIRINE, KATALOG_SUARA, kunciKatalog, type OpsiResep, type Sirine } from './katalog';
import { buatMusik, buatSirine } from './penjadwal';
import { PROFIL_BUNYI, resepBunyi } from './resep';
import { cleanSetelanSuara, type SetelanSuara } from './setelan';

/** How many sounds of low priority may sound at once. */
const MAKS_SUARA_SERENTAK = 6;
const BERKAS_MAKS_DETIK = 12;

export interface OpsiBunyi extends OpsiResep {
  /** Delay in seconds. */
  tunda?: number;
}

export interface MesinSuara {
  /** Makes or wakes the audio context; browsers let it run only after a gesture. */
  siap(): AudioContext | null;
  atur(setelan: unknown): void;
  /** Origin of the service, from which the streamer's own sound files come. */
  sumber(asal: string): void;
  /** Plays one sound, by its recipe name. */
  bunyi(nama: string, opsi?: OpsiBunyi): void;
  /** Rain in the background, level 0 to 1. */
  hujanLatar(level?: number): void;
  /** Engine and tyres, called every frame: level 0 to 1, more gas, tyres that slip. */
  mesin(level?: number, dorong?: boolean, selip?: boolean): void;
  /** Rumble of a duel, level 0 to 1. */
  gemuruh(level?: number): void;
  /** The music loop, with an intensity of 1 to 3. */
  musik(nyala: boolean, intensitas?: number): void;
  /** Sirens of the vehicles that are active, by action kind. */
  kendaraan(jumlah?: Readonly<Record<string, number>>): void;
  /** Plays a siren of DAFTAR_SIRINE for a while. */
  cobaKendaraan(sirine: string, detik?: number): void;
  /** Fades out everything that goes on by itself. */
  diam(): void;
  readonly volume: SetelanSuara;
}

function buatKonteks(): AudioContext | null {
  try {
    return typeof window === 'undefined' ? null : new AudioContext();
  } catch {
    return null;
  }
}

/** The synthesized sound of a game page. `keluaran` is a gain behind its compressor. */
export function createSuara(keluaran = 1): MesinSuara {
  let volume = cleanSetelanSuara(null);
  let grafik: GrafikSuara | null = null;
  let dengung: Dengung | null = null;
  /** End times of the voices that count for the cap. */
  let suaraAktif: number[] = [];
  const mulaiTerakhir = new Map<string, number>();

  const berjalan = () => grafik?.ctx.state === 'running' && volume.utama > 0;
  const keadaan = { grafik: () => grafik, berjalan, volume: () => volume };
  const musik = buatMusik(keadaan);
  const sirine = buatSirine(keadaan);

  function siap(): AudioContext | null {
    if (!grafik) {
      const ctx = buatKonteks();
      if (!ctx) return null;
      grafik = buatGrafik(ctx, volume, keluaran);
      dengung = buatDengung(grafik);
      daftarkanKonteksAudio(ctx);
    }
    if (grafik.ctx.state === 'suspended') grafik.ctx.resume().catch(() => {});
    return grafik.ctx;
  }

  /** Asks leave to sound for `lama` seconds. */
  function ambilSlot(kini: number, lama: number, prioritas: number): boolean {
    suaraAktif = suaraAktif.filter((akhir) => akhir > kini);
    if (suaraAktif.length >= MAKS_SUARA_SERENTAK && prioritas < 2) return false;
    suaraAktif.push(kini + lama);
    return true;
  }

  function terlaluRapat(kunci: string, kini: number, jeda: number): boolean {
    if (kini - (mulaiTerakhir.get(kunci) ?? Number.NEGATIVE_INFINITY) < jeda) return true;
    mulaiTerakhir.set(kunci, kini);
    return false;
  }

  /** The file that takes the place of a sound, when there is one and it is decoded. */
  function berkasUntuk(ctx: AudioContext, kunci: string): AudioBuffer | null {
    if (!Object.hasOwn(KATALOG_SUARA, kunci)) return null;
    return ambilMilik(volume.ganti ?? {}, kunci)?.s === 'lain' ? null : ambilBufferSuara(ctx, kunci);
  }

  function putarBerkas({ ctx, busSekali }: GrafikSuara, kunci: string, buffer: AudioBuffer, t: number, lama: number) {
    const sumber = ctx.createBufferSource();
    sumber.buffer = buffer;
    sumber.connect(busSekali(kunci)[KATALOG_SUARA[kunci][2]]);
    sumber.start(t);
    sumber.stop(t + lama + 0.05);
  }

  function bunyi(nama: string, opsi: OpsiBunyi = {}): void {
    const ctx = siap();
    const profil = ambilMilik(PROFIL_BUNYI, nama);
    if (!ctx || !grafik || volume.utama === 0 || !profil) return;
    const kunci = kunciKatalog(nama, opsi);
    const ganti = ambilMilik(volume.ganti ?? {}, kunci);
    if (ganti?.v === 0) return;
    const kini = ctx.currentTime;
    const benturan = nama === 'benturan';
    if (terlaluRapat(benturan ? `${nama}${opsi.T ?? 1}` : nama, kini, profil.jeda)) return;
    const prioritas = benturan && (opsi.T ?? 1) >= 4 ? 2 : profil.prioritas;
    const mulai = kini + 0.02 + (opsi.tunda ?? 0);

    const berkas = berkasUntuk(ctx, kunci);
    if (berkas) {
      const lama = Math.min(BERKAS_MAKS_DETIK, berkas.duration);
      if (ambilSlot(kini, lama, prioritas)) putarBerkas(grafik, kunci, berkas, mulai, lama);
      return;
    }
    if (!ambilSlot(kini, profil.lama, prioritas)) return;
    const lain = ganti?.s === 'lain' ? ambilMilik(KATALOG_SUARA, ganti.k) : undefined;
    const bus = grafik.busSekali(kunci);
    // The sample of the music loop sounds at the loop's own level.
    const tujuan = nama === 'musik' ? { ...bus, musik: grafik.gainLoop('musik', 'musik') } : bus;
    resepBunyi(grafik, lain?.[0] ?? nama, lain?.[1] ?? opsi, mulai, tujuan);
  }

  return {
    siap,
    atur(setelan) {
      volume = cleanSetelanSuara(setelan);
      grafik?.aturLevel(volume);
      setGantiSuara(volume.ganti);
    },
    sumber: aturAsalSuara,
    bunyi,
    hujanLatar(level = 0) {
      if (berjalan()) dengung?.hujan(level);
    },
    mesin(level = 0, dorong = false, selip = false) {
      if (berjalan()) dengung?.mesin(level, dorong, selip);
    },
    gemuruh(level = 0) {
      if (berjalan()) dengung?.gemuruh(level);
    },
    musik,
    kendaraan(jumlah = {}) {
      if (sirine.tuntut(jumlah) && siap()) sirine.mulai();
    },
    cobaKendaraan(nama, detik = 3) {
      if (!DAFTAR_SIRINE.includes(nama as Sirine) || !siap()) return;
      sirine.coba(nama, detik);
      sirine.mulai();
    },
    diam() {
      if (!grafik) return;
      sirine.tuntut({});
      dengung?.diam();
      musik(false);
    },
    get volume() {
      return volume;
    },
  };
}
