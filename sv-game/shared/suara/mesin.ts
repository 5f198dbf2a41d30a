import { ambilMilik } from '../bersih/saring';
import { ambilBufferSuara, aturAsalSuara, daftarkanKonteksAudio, muatKunciSuara, setGantiSuara } from './berkas';
import { buatDengung, type Dengung } from './dengung';
import { buatGrafik, type GrafikSuara } from './grafik';
import { DAFTAR_SIRINE, KATALOG_SUARA, type KategoriSuara, kunciKatalog, type OpsiResep, type Sirine } from './katalog';
import { buatKonteksAudio } from './konteks';
import { buatMusik, buatSirine } from './penjadwal';
import { PROFIL_BUNYI, resepBunyi } from './resep';
import { cleanSetelanSuara, type SetelanSuara } from './setelan';

/** How many sounds of low priority may sound at once. */
const MAKS_SUARA_SERENTAK = 6;
const BERKAS_MAKS_DETIK = 12;

export interface OpsiBunyi extends OpsiResep {
  /** Delay in seconds. */
  tunda?: number;
  /** The level that it follows, when it stands in for a sound of another group. */
  grup?: KategoriSuara | 'utama';
}

export interface OpsiMesinSuara {
  /** A gain behind the engine's compressor. */
  keluaran?: number;
  /** Sounds that this game's page lists in another group than the catalogue's. */
  grup?: Readonly<Partial<Record<string, KategoriSuara>>>;
}

export interface MesinSuara {
  /** Makes or wakes the audio context; browsers let it run only after a gesture. */
  siap(): AudioContext | null;
  atur(setelan: unknown): void;
  /** Origin of the service, from which the streamer's own sound files come. */
  sumber(asal: string): void;
  /** Settles when the files that replace these sounds have been tried, so that the next play has them. */
  muatSemua(kunci: readonly string[]): Promise<void>;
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

/** The synthesized sound of a game page. */
export function createSuara({ keluaran = 1, grup = {} }: OpsiMesinSuara = {}): MesinSuara {
  let volume = cleanSetelanSuara(null);
  let grafik: GrafikSuara | null = null;
  let dengung: Dengung | null = null;
  /** The voices that count for the cap, from start to end on the audio clock. */
  let suaraAktif: { mulai: number; akhir: number }[] = [];
  /** The latest starts of each sound. A delayed one lies ahead. */
  const saatMulai = new Map<string, number[]>();

  const berjalan = () => grafik?.ctx.state === 'running' && volume.utama > 0;
  const keadaan = { grafik: () => grafik, berjalan, volume: () => volume };
  const musik = buatMusik(keadaan);
  const sirine = buatSirine(keadaan);

  function siap(): AudioContext | null {
    if (!grafik) {
      const ctx = buatKonteksAudio();
      if (!ctx) return null;
      grafik = buatGrafik(ctx, volume, keluaran);
      dengung = buatDengung(grafik);
      daftarkanKonteksAudio(ctx);
    }
    if (grafik.ctx.state === 'suspended') grafik.ctx.resume().catch(() => {});
    return grafik.ctx;
  }

  /** Asks leave to sound for `lama` seconds from `mulai` on. */
  function ambilSlot(kini: number, mulai: number, lama: number, prioritas: number): boolean {
    suaraAktif = suaraAktif.filter(({ akhir }) => akhir > kini);
    const serentak = suaraAktif.filter((suara) => suara.mulai <= mulai && suara.akhir > mulai).length;
    if (serentak >= MAKS_SUARA_SERENTAK && prioritas < 2) return false;
    suaraAktif.push({ mulai, akhir: mulai + lama });
    return true;
  }

  function terlaluRapat(kunci: string, kini: number, mulai: number, jeda: number): boolean {
    const saat = (saatMulai.get(kunci) ?? []).filter((t) => t > kini - jeda);
    saatMulai.set(kunci, saat);
    if (saat.some((t) => Math.abs(mulai - t) < jeda)) return true;
    saat.push(mulai);
    return false;
  }

  /** The file that takes the place of a sound, when there is one and it is decoded. */
  function berkasUntuk(ctx: AudioContext, kunci: string): AudioBuffer | null {
    if (!Object.hasOwn(KATALOG_SUARA, kunci)) return null;
    return ambilMilik(volume.ganti ?? {}, kunci)?.s === 'lain' ? null : ambilBufferSuara(ctx, kunci);
  }

  function putarBerkas(ctx: AudioContext, tujuan: AudioNode, buffer: AudioBuffer, t: number, lama: number) {
    const sumber = ctx.createBufferSource();
    sumber.buffer = buffer;
    sumber.connect(tujuan);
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
    const mulai = kini + 0.02 + (opsi.tunda ?? 0);
    if (terlaluRapat(benturan ? `${nama}${opsi.T ?? 1}` : nama, kini, mulai, profil.jeda)) return;
    const prioritas = benturan && (opsi.T ?? 1) >= 4 ? 2 : profil.prioritas;
    // Whatever plays in its place, a sound follows the control under which the streamer finds it.
    const tujuan = grafik.saluran(kunci, opsi.grup ?? grup[kunci] ?? profil.bus);

    const berkas = berkasUntuk(ctx, kunci);
    if (berkas) {
      const lama = Math.min(BERKAS_MAKS_DETIK, berkas.duration);
      if (ambilSlot(kini, mulai, lama, prioritas)) putarBerkas(ctx, tujuan, berkas, mulai, lama);
      return;
    }
    if (!ambilSlot(kini, mulai, profil.lama, prioritas)) return;
    const lain = ganti?.s === 'lain' ? ambilMilik(KATALOG_SUARA, ganti.k) : undefined;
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
    async muatSemua(kunci) {
      const ctx = siap();
      if (ctx) await muatKunciSuara(ctx, kunci);
    },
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
