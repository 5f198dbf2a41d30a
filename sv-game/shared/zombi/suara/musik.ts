import { ambilBufferSuara } from '../../suara/berkas';
import { kunciZb } from '../aksi';
import { hentikanSumber, luncurkan, type MesinZb } from './graf';
import { lamaKetukan, mainKetukanMusikZb } from './pemain';
import type { LapisZb } from './tabel-musik';

const TEMPO = 112;
const TEMPO_TEGANG = TEMPO * 1.06;
const KERAS_MUSIK = 0.4;
const KUNCI_MUSIK = kunciZb('musik');
/** Seconds for which an action thickens the music. */
const RAMAI_DETIK = 5;

interface KeadaanMusikZb {
  keadaan: 'diam' | 'jalan' | 'ditahan';
  /** The next step, 0 to 255, and its audio time. */
  langkah: number;
  waktu: number;
  /** Audio time at which a hold ends. */
  lanjut: number;
  tegang: boolean;
  aksiTerakhir: number;
  /** The player of the streamer's own loop. */
  berkas: AudioBufferSourceNode | null;
}

export type MusikZb = ReturnType<typeof buatMusikZb>;

/** The loop that plays under the round, and its dips under loud sounds. */
export function buatMusikZb({ graf, terdengar }: MesinZb) {
  const { ctx, musik: v } = graf;
  const M: KeadaanMusikZb = {
    keadaan: 'diam',
    langkah: 0,
    waktu: 0,
    lanjut: 0,
    tegang: false,
    aksiTerakhir: -99,
    berkas: null,
  };
  const redaman = { dalam: 1, akhir: 0 };

  function lapisPada(t: number): LapisZb {
    if (M.tegang) return 2;
    return t - M.aksiTerakhir <= RAMAI_DETIK ? 1 : 0;
  }

  function dariAwal(tunda: number, naik: number) {
    M.keadaan = 'jalan';
    M.langkah = 0;
    M.waktu = ctx.currentTime + tunda;
    luncurkan(v.g, KERAS_MUSIK, naik);
  }

  function lepasBerkas() {
    if (M.berkas) hentikanSumber(M.berkas, ctx.currentTime + 0.3);
    M.berkas = null;
  }

  /** True while a file plays in place of the tune. */
  function musikBerkasZb(): boolean {
    const buffer = ambilBufferSuara(ctx, KUNCI_MUSIK);
    if (buffer && M.berkas?.buffer === buffer) return true;
    lepasBerkas();
    if (!buffer) return false;
    M.berkas = ctx.createBufferSource();
    M.berkas.buffer = buffer;
    M.berkas.loop = true;
    M.berkas.connect(v.g);
    M.berkas.start(ctx.currentTime + 0.05);
    return true;
  }

  function jadwalMusikZb(kini: number, cakrawala: number) {
    if (M.keadaan === 'ditahan' && kini >= M.lanjut) dariAwal(0.05, 0.3);
    if (M.keadaan !== 'jalan' || musikBerkasZb()) return;
    if (M.waktu < kini) M.waktu = kini + 0.03;
    for (let n = 0; n < 96 && M.waktu < cakrawala; n++) {
      const lama = lamaKetukan(M.tegang ? TEMPO_TEGANG : TEMPO);
      if (terdengar('musik')) mainKetukanMusikZb(v, M.langkah, M.waktu, lama, lapisPada(M.waktu), 1);
      M.waktu += lama;
      M.langkah = (M.langkah + 1) % 256;
    }
  }

  /** Silence for so many seconds, or with 0 until another hold names an end. */
  function tahanMusikZb(detik: number) {
    if (M.keadaan === 'diam') return;
    if (M.keadaan === 'jalan') luncurkan(v.g, 0, 0.25);
    M.keadaan = 'ditahan';
    M.lanjut = detik > 0 ? ctx.currentTime + detik : Number.POSITIVE_INFINITY;
  }

  /** Of overlapping dips the deeper depth and the later end hold. */
  function redamMusikZb(db: number, detik: number) {
    const kini = ctx.currentTime;
    const berjalan = kini < redaman.akhir;
    const dalam = Math.min(10 ** (db / 20), berjalan ? redaman.dalam : 1);
    const akhir = Math.max(kini + detik, redaman.akhir);
    if (berjalan && dalam >= redaman.dalam - 0.001 && akhir <= redaman.akhir + 0.15) return;
    luncurkan(graf.redam, dalam, 0.12);
    graf.redam.gain.setValueAtTime(dalam, akhir).linearRampToValueAtTime(1, akhir + 0.5);
    redaman.dalam = dalam;
    redaman.akhir = akhir;
  }

  return {
    jadwalMusikZb,
    tahanMusikZb,
    redamMusikZb,
    lapisPada,
    mulaiMusikZb() {
      if (M.keadaan === 'diam') dariAwal(0.08, 0.4);
    },
    hentikanMusikZb(pudar: number) {
      M.keadaan = 'diam';
      lepasBerkas();
      luncurkan(v.g, 0, pudar);
    },
    aturTegang(tegang: boolean) {
      M.tegang = tegang;
    },
    catatAksi() {
      M.aksiTerakhir = ctx.currentTime;
    },
    keadaan: () => M.keadaan,
    redamDb: () => (ctx.currentTime < redaman.akhir ? Math.round(20 * Math.log10(redaman.dalam)) : 0),
  };
}
