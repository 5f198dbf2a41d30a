import { ambilMilik, keRekam } from '../bersih/saring';
import { adalahPesanGame } from '../live/pesan';
import { POLA_BERKAS_SUARA } from './katalog';
import { bersihkanSuaraBawaan, type SuaraBawaan } from './setelan';

/** A cached file of one audio context: decoded, on its way, or failed. */
export type IsiCache = AudioBuffer | Promise<AudioBuffer | null> | null;

const JEDA_ULANG_MS = 30_000;
const COBA_MAKS_DETIK = 20;
const KERAS_COBA = 0.7;

const tanpaGarisMiring = (asal: string) => asal.replace(/\/+$/, '');

/** Origin of the service as the page's own address tells it; "" where there is none. */
function asalHalaman(): string {
  try {
    const srv = new URLSearchParams(location.search).get('srv') ?? '';
    return /^https?:\/\//i.test(srv) ? srv : location.origin;
  } catch {
    return '';
  }
}

/** Decodes a sound file; older browsers only know the callback form. */
export const dekodeAudio = (ctx: BaseAudioContext, isi: ArrayBuffer) =>
  new Promise<AudioBuffer>((jadi, gagal) => {
    const janji: Promise<AudioBuffer> | undefined = ctx.decodeAudioData(isi, jadi, gagal);
    janji?.then(jadi, gagal);
  });

let gambarAwal: Promise<unknown> | undefined;

/** A page is seen before it is heard: its sounds, which are megabytes, are fetched once this has settled. */
export function dahulukanGambar(muatan: Promise<unknown>): void {
  gambarAwal = muatan;
}

/** Settles when sounds may be fetched. */
export async function giliranSuara(): Promise<void> {
  // They are asked for while the page is still being built, before its pictures.
  await null;
  await gambarAwal;
}

export async function ambilByteSuara(alamat: string): Promise<ArrayBuffer> {
  const jawab = await fetch(alamat, { priority: 'low' });
  if (!jawab.ok) throw new Error(`HTTP ${jawab.status}`);
  return jawab.arrayBuffer();
}

/** A context that renders into a recording cannot play a preview. */
const bisaDidengar = (ctx: BaseAudioContext): ctx is AudioContext => !('startRendering' in ctx);

async function unduh(ctx: BaseAudioContext, alamat: string): Promise<AudioBuffer> {
  await giliranSuara();
  return dekodeAudio(ctx, await ambilByteSuara(alamat));
}

/** Knows which sounds have a file (the streamer's own, else a default one of the service) and decodes them. */
function buatRegistri() {
  let asal: string | null = null;
  let bawaan: Record<string, SuaraBawaan> = {};
  let pengguna: Record<string, { f: string }> = {};
  let terakhir: AudioContext | null = null;
  let bisu = false;
  const konteks = new Set<BaseAudioContext>();
  const pendengar = new Set<() => void>();
  const cache = new WeakMap<BaseAudioContext, Map<string, IsiCache>>();
  const dariBerkas = new WeakSet<AudioBuffer>();

  const dasar = () => tanpaGarisMiring(asal ?? asalHalaman());

  function alamatBerkasSuara(kunci: string): string {
    const milik = ambilMilik(pengguna, kunci);
    if (milik) return `${dasar()}/media/${milik.f}`;
    const umum = ambilMilik(bawaan, kunci);
    return umum ? `${dasar()}/suara-bawaan/${umum.f}` : '';
  }

  /** Requests for the same address share one load; after a failure the next one comes 30 s later. */
  function muatBerkasSuara(ctx: BaseAudioContext, alamat: string): IsiCache {
    const isi = cache.get(ctx) ?? new Map<string, IsiCache>();
    cache.set(ctx, isi);
    const ada = isi.get(alamat);
    if (ada !== undefined) return ada;
    if (typeof fetch !== 'function') return null;
    const muat = unduh(ctx, alamat).then(
      (buffer) => {
        dariBerkas.add(buffer);
        isi.set(alamat, buffer);
        return buffer;
      },
      () => {
        isi.set(alamat, null);
        setTimeout(() => isi.get(alamat) === null && isi.delete(alamat), JEDA_ULANG_MS);
        return null;
      },
    );
    isi.set(alamat, muat);
    return muat;
  }

  function muatSemua(ctx: BaseAudioContext) {
    for (const kunci of new Set([...Object.keys(pengguna), ...Object.keys(bawaan)])) {
      muatBerkasSuara(ctx, alamatBerkasSuara(kunci));
    }
  }

  /** Settles when the files of these sounds have been tried. */
  async function muatKunciSuara(ctx: BaseAudioContext, kunci: readonly string[]): Promise<void> {
    const alamat = kunci.map(alamatBerkasSuara).filter(Boolean);
    await Promise.all(alamat.map((satu) => muatBerkasSuara(ctx, satu)));
  }

  function berubah() {
    for (const ctx of konteks) muatSemua(ctx);
    for (const dengar of [...pendengar]) {
      try {
        dengar();
      } catch {
        // One game's fault must not keep the others from hearing of the change.
      }
    }
  }

  const sama = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);

  function aturAsalSuara(baru: string) {
    const bersih = tanpaGarisMiring(baru);
    if (bersih === '' || bersih === asal) return;
    asal = bersih;
    berubah();
  }

  function aturSuaraBawaan(masuk: unknown) {
    const baru = bersihkanSuaraBawaan(masuk);
    if (sama(baru, bawaan)) return;
    bawaan = baru;
    berubah();
  }

  function setGantiSuara(ganti: unknown): void {
    const baru: [string, { f: string }][] = [];
    for (const [kunci, isi] of Object.entries(keRekam(ganti))) {
      const { s, f } = keRekam(isi);
      if (s === 'file' && typeof f === 'string' && POLA_BERKAS_SUARA.test(f)) baru.push([kunci, { f }]);
    }
    const rekam = Object.fromEntries(baru);
    if (sama(rekam, pengguna)) return;
    pengguna = rekam;
    berubah();
  }

  function daftarkanKonteksAudio(ctx: BaseAudioContext | null | undefined): void {
    if (!ctx || konteks.has(ctx)) return;
    konteks.add(ctx);
    if (bisaDidengar(ctx)) terakhir = ctx;
    muatSemua(ctx);
  }

  function ambilBufferSuara(ctx: BaseAudioContext | null | undefined, kunci: string): AudioBuffer | null {
    const alamat = ctx ? alamatBerkasSuara(kunci) : '';
    if (!ctx || !alamat) return null;
    if (bisaDidengar(ctx)) terakhir = ctx;
    const isi = muatBerkasSuara(ctx, alamat);
    return isi && 'duration' in isi ? isi : null;
  }

  async function putarLewatKonteks(ctx: AudioContext, alamat: string) {
    const buffer = await muatBerkasSuara(ctx, alamat);
    if (!buffer) return;
    if (ctx.state === 'suspended') ctx.resume().catch(() => {});
    const sumber = ctx.createBufferSource();
    const keras = ctx.createGain();
    sumber.buffer = buffer;
    keras.gain.value = KERAS_COBA;
    sumber.connect(keras).connect(ctx.destination);
    sumber.start();
    sumber.stop(ctx.currentTime + Math.min(COBA_MAKS_DETIK, buffer.duration) + 0.05);
  }

  function putarCobaSuara(alamat: string): void {
    // Waking the context of a muted game would make the whole game heard again.
    if (terakhir && terakhir.state !== 'closed' && !bisu) {
      void putarLewatKonteks(terakhir, alamat);
      return;
    }
    if (typeof Audio !== 'function') return;
    const audio = new Audio(alamat);
    audio.volume = KERAS_COBA;
    audio.play()?.catch(() => {});
  }

  /** Takes a sound message of the service; false when it is none. */
  function terimaPesanSuara(pesan: unknown, asalLayanan = ''): boolean {
    if (!adalahPesanGame(pesan)) return false;
    if (asalLayanan) aturAsalSuara(asalLayanan);
    if (pesan.t === 'suara_bawaan') {
      aturSuaraBawaan(pesan.isi);
      return true;
    }
    if (pesan.t !== 'suara_coba' || typeof pesan.f !== 'string' || !POLA_BERKAS_SUARA.test(pesan.f)) return false;
    putarCobaSuara(`${dasar()}/suara-bawaan/${pesan.f}`);
    return true;
  }

  return {
    terimaPesanSuara,
    aturAsalSuara,
    setGantiSuara,
    daftarkanKonteksAudio,
    ambilBufferSuara,
    adaBerkasSuara: (kunci: string): boolean => alamatBerkasSuara(kunci) !== '',
    berkasSuaraKah: (buffer: AudioBuffer): boolean => dariBerkas.has(buffer),
    dengarBerkasSuara(dengar: () => void): () => void {
      pendengar.add(dengar);
      return () => void pendengar.delete(dengar);
    },
    muatBerkasSuara,
    muatKunciSuara,
    putarCobaSuara,
    /** The page's sound switch tells here when it is off. */
    aturBisuSuara(mati: boolean): void {
      bisu = mati;
    },
  };
}

// One registry a page: every sound engine on it asks here.
export const {
  terimaPesanSuara,
  aturAsalSuara,
  setGantiSuara,
  daftarkanKonteksAudio,
  ambilBufferSuara,
  adaBerkasSuara,
  berkasSuaraKah,
  dengarBerkasSuara,
  muatBerkasSuara,
  muatKunciSuara,
  putarCobaSuara,
  aturBisuSuara,
} = buatRegistri();
