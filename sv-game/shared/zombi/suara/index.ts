// The synthesiser of Hantu Bekal. It knows nothing of the game, so that a settings page can load it alone.
import { buatAcak } from '../../acak';
import { adalahRekam, jepit } from '../../bersih/saring';
import { daftarkanKonteksAudio, setGantiSuara } from '../../suara/berkas';
import { buatKonteksAudio } from '../../suara/konteks';
import { cleanSetelanSuara } from '../../suara/setelan';
import { buatBunyiAksi } from './aksi';
import { type MesinZb, susunGrafSuaraZb, terapkanLevelZb } from './graf';
import { buatKolamSuaraZb } from './kolam';
import { buatBunyiLangkah } from './langkah';
import { buatBunyiMomen } from './momen';
import { buatMusikZb } from './musik';
import { buatSuasanaZb } from './suasana';

const BENIH = 20261030;
const JEDA_POMPA_MS = 90;

export interface StatusSuaraZb {
  keadaan: AudioContextState | 'belum';
  /** Live voices. */
  suara: number;
  musik: boolean;
  /** 1 calm, 2 after an action, 3 tense. */
  lapis: number;
  suasana: boolean;
  /** Depth of the music's running dip in dB. */
  redam: number;
}

export interface SuaraZb<Konteks extends BaseAudioContext = AudioContext> {
  /** Makes or wakes the audio context; browsers let it run only after a gesture. */
  buka(): void;
  /** Merges levels over the current ones; a whole record also brings its replacement files. */
  atur(level: unknown): void;
  /** An action's scene starts. Without a tier it sounds as the kind's own. */
  aksi(kind: string, tingkat?: number): void;
  /** A name of `MomenZb`; others are ignored. */
  momen(nama: string): void;
  /** Every frame, with the walking speed in m/s. */
  langkah(laju: number): void;
  /** Music and ambience together. */
  musik(nyala: boolean): void;
  suasana(nyala: boolean): void;
  /** Fades everything out. */
  diam(): void;
  status(): StatusSuaraZb;
  /** Schedules music and ambience ahead, up to an audio time when one is given. */
  pompa(cakrawala?: number): void;
  readonly ctx: Konteks | AudioContext | null;
}

export interface OpsiSuaraZb<Konteks> {
  /** False: the tune never plays, the ambience does. */
  musik?: boolean;
  /** Played into whatever its state; its owner calls `pompa`. */
  konteks?: Konteks;
}

function rakit(mesin: MesinZb) {
  const kolam = buatKolamSuaraZb(mesin.graf);
  const musik = buatMusikZb(mesin);
  const suasana = buatSuasanaZb(mesin);
  const aksi = buatBunyiAksi(mesin, kolam, musik);
  const momen = buatBunyiMomen(mesin, kolam, musik, suasana);
  return { graf: mesin.graf, kolam, musik, suasana, aksi, momen, langkah: buatBunyiLangkah(mesin) };
}

const jamDinding = () => performance.now() / 1000;

export function createSuaraZb<Konteks extends BaseAudioContext = AudioContext>({
  musik: bolehMusik = true,
  konteks,
}: OpsiSuaraZb<Konteks> = {}): SuaraZb<Konteks> {
  const acak = buatAcak(BENIH);
  const mau = { musik: false, suasana: false };
  let level = cleanSetelanSuara(null);
  let sendiri: AudioContext | null = null;
  let isi: ReturnType<typeof rakit> | null = null;
  let pompaTerakhir = 0;
  /** Smoothed seconds between two pumps. */
  let selang = JEDA_POMPA_MS / 1000;

  const bisaMain = () => konteks !== undefined || sendiri?.state === 'running';

  function susun() {
    try {
      if (!konteks) sendiri = buatKonteksAudio();
      const graf = susunGrafSuaraZb(konteks ?? sendiri!, acak, level);
      daftarkanKonteksAudio(graf.ctx);
      isi = rakit({ graf, bisaMain, terdengar: (bus) => level.utama > 0 && level[bus] > 0 });
      if (sendiri) setInterval(() => pompa(), JEDA_POMPA_MS);
    } catch {
      // No sound now; the next gesture tries again.
      sendiri?.close().catch(() => {});
      sendiri = null;
    }
  }

  function mulaiYangDiminta() {
    if (!isi || !bisaMain()) return;
    if (mau.musik && bolehMusik) isi.musik.mulaiMusikZb();
    if (mau.suasana) isi.suasana.nyalakanSuasanaZb();
  }

  /** The look-ahead grows at once when the page's timers are slowed, and shrinks slowly. */
  function jangkauan(): number {
    const kini = jamDinding();
    if (pompaTerakhir > 0) selang = Math.max(0.9 * selang, Math.min(1.5, kini - pompaTerakhir));
    pompaTerakhir = kini;
    return jepit(2.2 * selang, 0.3, 2);
  }

  function pompa(cakrawala?: number) {
    if (!isi) return;
    const kini = isi.graf.ctx.currentTime;
    const sampai = cakrawala ?? kini + jangkauan();
    isi.kolam.sapuSuaraZb();
    if (!bisaMain()) return;
    mulaiYangDiminta();
    isi.musik.jadwalMusikZb(kini, sampai);
    isi.suasana.jadwalSuasanaZb(kini, sampai);
  }

  function suasana(nyala: boolean) {
    mau.suasana = nyala;
    if (nyala) mulaiYangDiminta();
    else isi?.suasana.matikanSuasanaZb();
  }

  function musik(nyala: boolean, pudar: number) {
    mau.musik = nyala;
    if (!nyala) isi?.musik.hentikanMusikZb(pudar);
    suasana(nyala);
  }

  return {
    pompa,
    suasana,
    musik: (nyala) => musik(nyala, 0.6),
    aksi: (kind, tingkat) => isi?.aksi(kind, tingkat),
    momen: (nama) => isi?.momen(nama),
    buka() {
      if (!isi) susun();
      if (sendiri?.state === 'suspended') sendiri.resume().catch(() => {});
    },
    atur(masuk) {
      if (adalahRekam(masuk)) {
        level = cleanSetelanSuara({ ...level, ...masuk });
        if ('musik' in masuk && 'utama' in masuk) setGantiSuara(masuk.ganti);
      }
      if (isi) terapkanLevelZb(isi.graf, level);
    },
    langkah(laju) {
      if (sendiri && jamDinding() - pompaTerakhir > 0.05) pompa();
      isi?.langkah(laju);
    },
    diam() {
      musik(false, 0.3);
      isi?.kolam.lepasSemua();
    },
    status: () => ({
      keadaan: isi?.graf.ctx.state ?? 'belum',
      suara: isi?.kolam.banyak() ?? 0,
      musik: isi?.musik.keadaan() === 'jalan',
      lapis: 1 + (isi?.musik.lapisPada(isi.graf.ctx.currentTime) ?? 0),
      suasana: isi?.suasana.nyala() ?? false,
      redam: isi?.musik.redamDb() ?? 0,
    }),
    get ctx() {
      return isi ? (konteks ?? sendiri) : null;
    },
  };
}
