import { afterEach, beforeEach, vi } from 'vitest';
import type { HostDesktop } from '../sv-ui/host/desktop';
import type { AksiKustom } from '../sv-ui/inti/model-aksi';
import type { DokAksi, DokKontrol, DokSuara, EventLive, KeadaanAplikasi, TitikLayar } from '../sv-ui/inti/toko/keadaan';
import { buatDesktopTiruan, type JawabanTiruan } from '../sv-ui/pc/host/desktop-tiruan';
import { bukaDuniaKontrol } from './dunia-kontrol';

/** Fake time for a test file. What a test leaves running ends with it. */
export function pakaiWaktuUji(): void {
  beforeEach(() => {
    vi.useFakeTimers({ now: 1_000_000 });
  });
  afterEach(async () => {
    await vi.advanceTimersByTimeAsync(120_000);
    vi.useRealTimers();
    vi.unstubAllGlobals();
    vi.restoreAllMocks();
  });
}

export const maju = (ms = 0) => vi.advanceTimersByTimeAsync(ms);

const { setImmediate: giliranNyata } = globalThis;

/** Lets time pass until something has happened. Digests need real turns of the event loop. */
export async function sampai(terjadi: () => boolean, batasMs = 60_000): Promise<void> {
  for (let ms = 0; ms < batasMs; ms += 50) {
    for (let i = 0; i < 5; i++) await new Promise((lanjut) => giliranNyata(lanjut));
    if (terjadi()) return;
    await maju(50);
  }
  throw new Error(`Not within ${batasMs} ms: ${terjadi}`);
}

interface IsiDunia {
  aksi?: (Partial<AksiKustom> & { id: string })[];
  points?: TitikLayar[];
  dokAksi?: Partial<DokAksi>;
  kontrol?: Partial<DokKontrol>;
  suara?: Partial<DokSuara>;
  keadaan?: Partial<KeadaanAplikasi>;
  host?: JawabanTiruan;
  /** Parts that the host lacks. Without `izin` no approvals are needed. */
  tanpa?: (keyof HostDesktop)[];
}

/** The action engine in a live of "tanjakan", with a desktop host that writes down every call. Needs `pakaiWaktuUji`. */
export async function bukaDuniaAksi(isi: IsiDunia = {}) {
  const dunia = bukaDuniaKontrol();
  const { sv, panggilan } = buatDesktopTiruan(isi.host);
  for (const bagian of isi.tanpa ?? ['izin', 'tts']) delete sv[bagian];
  vi.stubGlobal('sv', { ...sv, exe: { server: 'https://api.test/' } });
  // The engine opens its sounds at the page's gestures, which never come here.
  vi.stubGlobal('addEventListener', () => {});
  vi.stubGlobal('Audio', class {});

  const toko = await import('../sv-ui/inti/toko');
  const antrean = await import('../sv-ui/aksi/antrean');
  const masukan = await import('../sv-ui/aksi/masukan-live');
  const { kendaliAksi } = await import('../sv-ui/aksi/kendali');
  const { mulaiAksi } = await import('../sv-ui/aksi/mulai');
  const actions = (isi.aksi ?? []).map((aksi) => ({ name: aksi.id, on: true, ...aksi }));
  toko.ubahKeadaan({
    live: { on: true, startedAt: Date.now(), game: 'tanjakan' },
    docs: {
      aksi: { state: 'siap', data: { v: 1, actions, points: isi.points ?? [], ...isi.dokAksi } },
      kontrol: {
        state: 'siap',
        data: { v: 1, pengaman: {}, live: { akhirOtomatisMenit: 2, replayGiftDetik: 60 }, ...isi.kontrol },
      },
      suara: { state: 'siap', data: { v: 1, sounds: [], ...isi.suara } },
    },
    ...isi.keadaan,
  });
  mulaiAksi();

  const aksi = (id: string) => toko.ambilKeadaan().docs.aksi!.data!.actions.find((satu) => satu.id === id)!;
  return {
    ...dunia,
    ...toko,
    ...antrean,
    ...masukan,
    kendaliAksi,
    panggilan,
    aksi,
    /** Queues a run that somebody paid for. */
    bayar: (id: string, opsi = {}) => antrean.antrekanAksi(aksi(id), { sumber: 'gift', by: 'Budi', ...opsi }),
    /** The action log, the oldest line first. */
    log: () =>
      toko
        .ambilKeadaan()
        .aksiLog.map(({ text }) => text)
        .toReversed(),
    /** What the host was asked, with its arguments. */
    panggilanHost: () => panggilan.map(({ apa, isi: argumen }) => [apa, ...argumen]),
    antre: () => toko.ambilKeadaan().queue.map(({ name, state }) => `${name} ${state}`),
  };
}

export const giftUji = (isi: Partial<EventLive> = {}): EventLive => ({
  t: 'gift',
  gift: 'Rose',
  giftId: 'rose',
  repeat: 1,
  run: 1,
  unit: 1,
  koin: 1,
  user: penontonUji('Budi'),
  ...isi,
});

export const penontonUji = (name: string): NonNullable<EventLive['user']> => ({
  id: name.toLowerCase(),
  handle: name.toLowerCase(),
  name,
  avatar: '',
  lv: 0,
  fans: 0,
  fansName: '',
  mod: false,
  sub: false,
  follower: false,
  rank: 0,
  team: '',
});
